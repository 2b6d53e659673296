import { useSearch } from 'wouter'
import type { Path } from '../../ui/pages/Path'
import { isOwnPath, withSearch } from '../../ui/pages/Path'

/**
 * Returns the address `way`, where the user links or verifies a bank, with `page` as the page to return to afterwards.
 */
export const andReturnTo = (page: Path, way: Path) =>
  withSearch(way, String(new URLSearchParams({ success_url: page })))

/** The page that sent the user to link or verify a bank. Null if the user came without such a page. */
export const usePageAfterLinking = (): Path | null => {
  const wanted = new URLSearchParams(useSearch()).get('success_url')
  return wanted && isOwnPath(wanted) ? wanted : null
}
