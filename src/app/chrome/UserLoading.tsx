import Box from '@mui/material/Box'
import { useLocation } from '../../ui/pages/router'
import { pageAt } from '../pages'
import { PageGround } from './PageGround'
import { PageLoading } from './PageLoading'

/**
 * Shown until it is known who is signed in. A main page (`isPlace`) gets its coloured background at once. For all
 * others nothing is drawn, so that the logo in index.html stays visible.
 */
export function UserLoading() {
  const [path] = useLocation()
  if (!pageAt(path).entry.isPlace) return null
  return (
    <PageGround isPlace>
      <Box sx={{ height: 64 }} />
      <PageLoading isPlace />
    </PageGround>
  )
}
