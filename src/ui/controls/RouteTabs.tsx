import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { taskWidth } from '../layout/theme'
import type { Path } from '../pages/Path'
import { Link, useLocation } from '../pages/router'
import { withClickSound } from './withClickSound'

interface Props {
  readonly tabs: readonly { readonly to: Path; readonly textId: MessageId }[]
}

/** Tabs below the title of a page, each with its own URL. Back leaves the page instead of going through the tabs. */
export function RouteTabs({ tabs }: Props) {
  const [path] = useLocation()
  return (
    <Box
      component="nav"
      sx={{ display: 'flex', width: '100%', maxWidth: taskWidth, mx: 'auto', px: 1, overflowX: 'auto' }}
    >
      {tabs.map(({ textId, to }) => (
        <ButtonBase
          key={to}
          component={Link}
          replace
          to={to}
          aria-current={to === path ? 'page' : undefined}
          onClick={withClickSound()}
          sx={{
            flex: '1 0 auto',
            minHeight: 48,
            px: 1.5,
            color: 'text.secondary',
            typography: 'body1',
            '&[aria-current]': { color: 'primary.dark', fontWeight: 800 },
            '&[aria-current]::after': {
              content: '""',
              position: 'absolute',
              bottom: 0,
              width: 32,
              height: 4,
              borderRadius: 2,
              bgcolor: 'primary.main',
            },
          }}
        >
          <FormattedMessage id={textId} />
        </ButtonBase>
      ))}
    </Box>
  )
}
