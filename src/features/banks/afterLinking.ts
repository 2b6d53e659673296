import { useSearch } from 'wouter'
import type { Path } from '../../ui/pages/Path'
import { isOwnPath, withSearch } from '../../ui/pages/Path'

/** Links or verifies a bank, and leads back to a page that wanted one. */
export const andReturnTo = (page: Path, way: Path) =>
  withSearch(way, String(new URLSearchParams({ success_url: page })))

/** The page that has sent someone to link or verify a bank; null for whoever came by themselves. */
export const usePageAfterLinking = (): Path | null => {
  const wanted = new URLSearchParams(useSearch()).get('success_url')
  return wanted && isOwnPath(wanted) ? wanted : null
}
