import Typography from '@mui/material/Typography'
import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { AppBarNotchedWrapper } from '../../ui/layout/AppBarNotchedWrapper'
import { AppBarToolbar } from '../../ui/layout/AppBarToolbar'
import { lowWindow, wideScreen } from '../../ui/layout/theme'
import type { PageDefinition } from '../../ui/pages/PageDefinition'

interface Props {
  readonly page: PageDefinition
  readonly titleId: MessageId | null
}

/** The page's own app bar, or the standard one with the page's title and buttons. */
export function PageChromeAppBar({ page, titleId }: Props) {
  const { AppBar, AppBarContent, AppBarIconElementLeft, AppBarIconElementRight, AppBarTitle, isPlace } = page
  if (AppBar !== undefined) return AppBar && <AppBar />

  // Tabs and the Back button stay visible while the page scrolls.
  const isSticky = AppBarContent || (AppBarIconElementLeft && !isPlace)
  return (
    <AppBarNotchedWrapper
      position={isSticky ? 'sticky' : 'relative'}
      sx={isSticky ? { bgcolor: 'background.default', [lowWindow]: { position: 'relative' } } : undefined}
    >
      <AppBarToolbar isPlace={isPlace}>
        {AppBarIconElementLeft && <AppBarIconElementLeft />}
        <Typography
          component="h1"
          variant="h4"
          sx={{
            flex: 1,
            // Standard titles keep their words whole. A page's own title, such as a long name, may be cut off.
            minWidth: AppBarTitle ? 0 : 'min-content',
            ...(isPlace && { [wideScreen]: { typography: 'h3' } }),
          }}
        >
          {AppBarTitle ? (
            <AppBarTitle />
          ) : (
            AppBarTitle !== null && titleId && <FormattedMessage id={titleId} />
          )}
        </Typography>
        {AppBarIconElementRight && <AppBarIconElementRight />}
      </AppBarToolbar>
      {AppBarContent && <AppBarContent />}
    </AppBarNotchedWrapper>
  )
}
