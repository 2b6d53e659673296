import { PageCloseButtonLink } from '../../../ui/controls/PageCloseButtonLink'
import type { PageDefinition } from '../../../ui/pages/PageDefinition'

export const cardRequestRoute = '/wallet/debit/request'

const page = { importMain: () => import('./CardRequestMain'), AppBarIconElementLeft: PageCloseButtonLink }

/** Both addresses open the same screen. E-mails link to the second one when the issuer needs a document. */
export const cardRequestPages: readonly PageDefinition[] = [
  { ...page, route: cardRequestRoute, title: 'Request_Debit_Card' },
  {
    ...page,
    route: '/wallet/debit/requestdocumentationNeeded',
    title: 'Request_Debit_Card_Documentation_Needed',
  },
]
