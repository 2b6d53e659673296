import { PageCloseButtonLink } from '../../../ui/controls/PageCloseButtonLink'
import type { PageDefinition } from '../../../ui/pages/PageDefinition'

export const cardRequestRoute = '/wallet/debit/request'

const page = { importMain: () => import('./CardRequestMain'), AppBarIconElementLeft: PageCloseButtonLink }

/** One screen: mails lead to the second address when the issuer wants to see a document. */
export const cardRequestPages: readonly PageDefinition[] = [
  { ...page, route: cardRequestRoute, title: 'Request_Debit_Card' },
  {
    ...page,
    route: '/wallet/debit/requestdocumentationNeeded',
    title: 'Request_Debit_Card_Documentation_Needed',
  },
]
