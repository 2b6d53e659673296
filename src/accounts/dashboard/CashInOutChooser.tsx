import Drawer from '@mui/material/Drawer'
import List from '@mui/material/List'
import ListItemText from '@mui/material/ListItemText'
import ListSubheader from '@mui/material/ListSubheader'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { ListItemTappable } from '../../ui/layout/ListItemTappable'
import { ListItemTappableLink } from '../../ui/layout/ListItemTappableLink'
import type { Path } from '../../ui/pages/Path'

interface CashWay {
  readonly textId: string
  readonly to: Path
}

interface Props {
  readonly open: boolean
  readonly onClose: () => void
  readonly ways: readonly CashWay[]
}

const itemStyle = { textAlign: 'center', color: 'info.main' } as const

/** Asks in which direction the money goes. */
export const CashInOutChooser = ({ onClose, open, ways }: Props) => (
  <Drawer
    anchor="bottom"
    open={open}
    onClose={onClose}
    slotProps={{ paper: { sx: { borderRadius: '20px 20px 0 0', pb: 'env(safe-area-inset-bottom, 0px)' } } }}
  >
    <List
      subheader={
        <ListSubheader disableSticky sx={{ textAlign: 'center' }}>
          <FormattedMessage id="Cash_In_Out" />
        </ListSubheader>
      }
    >
      {ways.map(({ textId, to }) => (
        <ListItemTappableLink key={to} divider to={to} onClick={onClose}>
          <ListItemText primary={<FormattedMessage id={textId} />} sx={itemStyle} />
        </ListItemTappableLink>
      ))}
      <ListItemTappable onClick={onClose}>
        <ListItemText primary={<FormattedMessage id="global.Cancel" />} sx={itemStyle} />
      </ListItemTappable>
    </List>
  </Drawer>
)
