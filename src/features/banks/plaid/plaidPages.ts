import { PageBackButton } from '../../../ui/controls/PageBackButton'
import type { PageDefinition } from '../../../ui/pages/PageDefinition'

const screen = {
  title: 'global.Link Bank Account',
  importMain: () => import('./WalletBankLinkPlaid'),
} as const

/** The page that links a bank through Plaid, and the address to which a bank's own sign-in returns. */
export const plaidPages: readonly PageDefinition[] = [
  { ...screen, route: '/wallet/banks/link/plaid', AppBarIconElementLeft: PageBackButton },
  { ...screen, route: '/plaid-oauth', AppBar: null },
]
