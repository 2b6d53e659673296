import Box from '@mui/material/Box'
import { useLocation } from '../../ui/pages/router'
import { pageAt } from '../pages'
import { PageGround } from './PageGround'
import { PageLoading } from './PageLoading'

/**
 * Until it is known who is signed in, a main place stands there in its colour. Elsewhere the edition's mark stays, which
 * the page shows as long as nothing else does.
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
