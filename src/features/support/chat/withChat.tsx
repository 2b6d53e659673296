import { type ComponentType, useContext } from 'react'
import { MetadataContext } from '../../../core/contexts/contexts'
import PageNotFoundMain from '../../../ui/pages/notFound/PageNotFoundMain'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'

/** A page of the chat, for signed-in users of the editions that have one. */
export const withChat = (Screen: ComponentType) =>
  withPageDefaults({ containerWrap: false })(() =>
    useContext(MetadataContext).canHaveChat ? <Screen /> : <PageNotFoundMain />,
  )
