import { type ComponentType, useContext } from 'react'
import { MetadataContext } from '../../../core/contexts/contexts'
import PageNotFoundMain from '../../../ui/pages/notFound/PageNotFoundMain'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'

/** For pages of the chat. Editions without chat show "Page not found" instead. */
export const withChat = (Screen: ComponentType) =>
  withPageDefaults({ containerWrap: false })(() =>
    useContext(MetadataContext).canHaveChat ? <Screen /> : <PageNotFoundMain />,
  )
