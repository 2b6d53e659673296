import ListItemIcon from '@mui/material/ListItemIcon'
import Menu from '@mui/material/Menu'
import MenuItem from '@mui/material/MenuItem'
import { useEffect, useEffectEvent } from 'react'
import { shell } from '../../../core/services/shell'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { withClickSound } from '../../../ui/controls/withClickSound'
import { useIgnoreQuickPresses } from '../../../ui/pages/ignoreQuickPresses'
import { Link, useLocation } from '../../../ui/pages/router'
import { useWayBack } from '../../../ui/pages/useWayBack'
import type { CashWay } from '../../money/cash/cashWays'

interface Props {
  /** The button that opened the choice. Null while the choice is closed. */
  readonly anchor: HTMLElement | null
  readonly onClose: () => void
  readonly ways: readonly CashWay[]
}

/** Asks whether the user wants to deposit or withdraw. An iPhone shows its own list for this. */
export default function CashInOutChooser(props: Props) {
  const isOpen = props.anchor !== null
  useWayBack(isOpen, props.onClose)
  useIgnoreQuickPresses(isOpen)
  return shell?.showActionSheet ? <PhoneSheet {...props} /> : <ButtonMenu {...props} />
}

function PhoneSheet({ anchor, onClose, ways }: Props) {
  const formatMessage = useFormatMessage()
  const [, navigate] = useLocation()
  const ask = useEffectEvent(async () => {
    const chosen = await shell?.showActionSheet?.({
      title: formatMessage('Cash_In_Out'),
      buttons: ways.map(({ textId }) => formatMessage(textId)),
      cancelLabel: formatMessage('global.Cancel'),
      position: [20, 40],
    })
    onClose()
    const way = ways[chosen ?? -1]
    if (way) navigate(way.to)
  })
  const isOpen = anchor !== null
  useEffect(() => {
    if (isOpen) void ask()
  }, [isOpen])
  return null
}

const ButtonMenu = ({ anchor, onClose, ways }: Props) => (
  <Menu
    anchorEl={anchor}
    anchorOrigin={{ vertical: 'bottom', horizontal: 'right' }}
    open={anchor !== null}
    transformOrigin={{ vertical: 'top', horizontal: 'right' }}
    slotProps={{ list: { 'aria-label': useFormatMessage()('Cash_In_Out') } }}
    onClose={onClose}
  >
    {ways.map(({ Icon, textId, to }) => (
      <MenuItem
        key={to}
        component={Link}
        to={to}
        onClick={withClickSound(onClose)}
        sx={{ minHeight: 56, whiteSpace: 'normal' }}
      >
        <ListItemIcon>
          <Icon />
        </ListItemIcon>
        <FormattedMessage id={textId} />
      </MenuItem>
    ))}
  </Menu>
)
