import Typography from '@mui/material/Typography'
import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { AppBarNotchedWrapper } from '../../ui/layout/AppBarNotchedWrapper'
import { AppBarToolbar } from '../../ui/layout/AppBarToolbar'
import { wideScreen } from '../../ui/layout/theme'
import type { PageDefinition } from '../../ui/pages/PageDefinition'

interface Props {
  readonly page: PageDefinition
  readonly titleId: MessageId | null
}

/** A page's own app bar, or the usual one with what the page puts into it. */
export function PageChromeAppBar({ page, titleId }: Props) {
  const { AppBar, AppBarContent, AppBarIconElementLeft, AppBarIconElementRight, AppBarTitle, isPlace } = page
  if (AppBar !== undefined) return AppBar && <AppBar />

  // Tabs and the way back stay in reach, however far the page goes.
  const isSticky = AppBarContent || (AppBarIconElementLeft && !isPlace)
  return (
    <AppBarNotchedWrapper
      position={isSticky ? 'sticky' : 'relative'}
      sx={isSticky ? { bgcolor: 'background.default' } : undefined}
    >
      <AppBarToolbar isPlace={isPlace}>
        {AppBarIconElementLeft && <AppBarIconElementLeft />}
        <Typography
          component="h1"
          variant="h4"
          sx={{
            flex: 1,
            // Words stay whole; a title of the page's own, such as a long name, is cut.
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
