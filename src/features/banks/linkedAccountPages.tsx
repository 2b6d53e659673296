import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { IconButtonLink } from '../../ui/controls/IconButtonLink'
import { PlusIcon } from '../../ui/controls/icons'
import { PageBackButton } from '../../ui/controls/PageBackButton'
import { PageBackButtonLink } from '../../ui/controls/PageBackButtonLink'
import { PageCloseButtonLink } from '../../ui/controls/PageCloseButtonLink'
import type { PageDefinition } from '../../ui/pages/PageDefinition'
import { useRouteParams } from '../../ui/pages/RouteParamsContext'
import { type LinkedAccountKind, linkedAccountKinds, linkedAccountPath } from './linkedAccountKinds'

const pagesOf = (
  kind: LinkedAccountKind,
  ListBackButton: () => React.ReactNode,
): readonly PageDefinition[] => {
  const { addRoute, detailsRoute, listRoute, removeRoute, texts } = kind
  const importScreen = (name: 'list' | 'details' | 'remove') => async () => {
    const { linkedAccountScreens } = await import('./linkedAccountScreens')
    return { default: linkedAccountScreens[name](kind) }
  }
  return [
    {
      route: listRoute,
      title: texts.list,
      importMain: importScreen('list'),
      AppBarIconElementLeft: ListBackButton,
      AppBarIconElementRight: function AddButton() {
        const formatMessage = useFormatMessage()
        return (
          <IconButtonLink aria-label={formatMessage(texts.add)} to={addRoute}>
            <PlusIcon />
          </IconButtonLink>
        )
      },
    },
    {
      route: detailsRoute,
      title: texts.details,
      importMain: importScreen('details'),
      AppBarIconElementLeft: () => <PageBackButtonLink to={listRoute} />,
    },
    {
      route: removeRoute,
      title: (_, { complete }) => (complete ? texts.removed : texts.remove),
      importMain: importScreen('remove'),
      AppBarIconElementLeft: function CloseButton() {
        const { bankID, complete, payCardID } = useRouteParams()
        const details = linkedAccountPath(detailsRoute, bankID ?? payCardID)
        return <PageCloseButtonLink to={complete ? '/dashboard' : details} />
      },
    },
  ]
}

export const linkedAccountPages = [
  ...pagesOf(linkedAccountKinds.banks, PageBackButton),
  ...pagesOf(linkedAccountKinds.payCards, () => <PageBackButtonLink to="/wallet/banks-and-transactions" />),
]
