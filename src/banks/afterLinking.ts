import { useSearch } from 'wouter'
import { isOwnPath, withSearch } from '../auth/gate/gateTarget'
import type { Path } from '../ui/pages/Path'

/** Links a bank, and leads back to a page that wanted one. */
export const linkBankAndReturnTo = (page: Path) =>
  withSearch('/wallet/banks/link/plaid', String(new URLSearchParams({ success_url: page })))

/** The page that has sent someone to link a bank; null for whoever came by themselves. */
export const usePageAfterLinking = (): Path | null => {
  const wanted = new URLSearchParams(useSearch()).get('success_url')
  return wanted && isOwnPath(wanted) ? wanted : null
}
