import Box from '@mui/material/Box'
import { Suspense } from 'react'
import { useLocation } from 'wouter'
import { useMessages } from '../../locale/messages/MessagesContext'
import { CenteredSpinner } from '../../ui/controls/CenteredSpinner'
import { BottomNavigationBar } from '../../ui/layout/BottomNavigationBar'
import { bottomNavigationHeight, useHasBottomNavigation } from '../../ui/layout/useHasBottomNavigation'
import { loadableMain } from '../../ui/pages/loadableMain'
import type { PageDefinition } from '../../ui/pages/PageDefinition'
import { RouteParamsContext } from '../../ui/pages/RouteParamsContext'
import { pageAt } from '../root/pages'
import { DocumentTitle } from './DocumentTitle'
import { ExceptionBoundary } from './ExceptionBoundary'
import { LoadingError } from './LoadingError'
import type { NoticeStore } from './NoticeStore'
import { Notices } from './Notices'
import { PageChromeAppBar } from './PageChromeAppBar'
import { useRedirects } from './useRedirects'

/** The frame around every page: its title, app bar, screen and notices. */
export function PageChrome({ notices }: { readonly notices: NoticeStore }) {
  const [path] = useLocation()
  const { entry: page, params } = pageAt(path)
  const isMovingOn = useRedirects()
  const hasBottomNavigation = useHasBottomNavigation()

  if (isMovingOn) return null
  return (
    <RouteParamsContext value={params}>
      <DocumentTitle page={page} />
      <Box sx={{ display: 'flex', flexDirection: 'column', minHeight: '100dvh' }}>
        <PageChromeAppBar page={page} />
        <Box component="main" sx={{ flexGrow: 1, pb: hasBottomNavigation ? bottomNavigationHeight : 0 }}>
          <ExceptionBoundary fallback={<LoadingError />} resetKey={path}>
            <Suspense fallback={<CenteredSpinner />}>
              <PageMain page={page} />
            </Suspense>
          </ExceptionBoundary>
        </Box>
        <BottomNavigationBar />
      </Box>
      <Notices store={notices} />
    </RouteParamsContext>
  )
}

function PageMain({ page }: { readonly page: PageDefinition }) {
  const { isComplete } = useMessages()
  if (!page.importMain) return null
  const Main = loadableMain(page.importMain)
  return isComplete || page.textsNeeded === 'start' ? <Main /> : <CenteredSpinner />
}
