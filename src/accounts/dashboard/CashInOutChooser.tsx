/*
 * Offers the given ways of moving cash, either in the shell's own action sheet or in a drawer from
 * the bottom. Both variants take the same props, report through `onClose` that they are done, and
 * lead to the route of the chosen way.
 */
import Drawer from '@mui/material/Drawer'
import List from '@mui/material/List'
import ListItemText from '@mui/material/ListItemText'
import ListSubheader from '@mui/material/ListSubheader'
import { useEffect, useEffectEvent } from 'react'
import { shell } from '../../app/services/shell'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { ListItemTappable } from '../../ui/layout/ListItemTappable'
import { ListItemTappableLink } from '../../ui/layout/ListItemTappableLink'
import { useLocation } from '../../ui/pages/router'
import type { CashWay } from './cashWays'

interface Props {
  readonly open: boolean
  readonly onClose: () => void
  readonly ways: readonly CashWay[]
}

const itemStyle = { textAlign: 'center', color: 'info.main' } as const

/** Asks in which direction the money goes; an iPhone does so with a list of its own. */
export default function CashInOutChooser(props: Props) {
  return shell?.showActionSheet ? <PhoneSheet {...props} /> : <Sheet {...props} />
}

/**
 * Draws nothing itself: turning `open` to true is what brings up the shell's sheet.
 */
function PhoneSheet({ onClose, open, ways }: Props) {
  const formatMessage = useFormatMessage()
  const [, navigate] = useLocation()
  // As an effect event it reads the current `ways` and `onClose` without being a dependency. Were
  // `ways` one, a parent that builds a new array on each render would bring up the sheet again.
  const ask = useEffectEvent(async () => {
    const chosen = await shell?.showActionSheet?.({
      title: formatMessage('Cash_In_Out'),
      buttons: ways.map(({ textId }) => formatMessage(textId)),
      cancelLabel: formatMessage('global.Cancel'),
      position: [20, 40],
    })
    // Comes before the choice is looked at, so that a cancelled sheet also resets `open`; the
    // effect runs again only after `open` has changed.
    onClose()
    // The answer is an index into `buttons`, which has the order of `ways`: 1 picks the second
    // way. No answer becomes -1, which finds nothing, and the user stays on the page.
    const way = ways[chosen ?? -1]
    if (way) navigate(way.to)
  })
  useEffect(() => {
    if (open) void ask()
  }, [open])
  return null
}

/**
 * The links navigate by themselves, so their `onClick` has only to close the drawer. Routes serve
 * as keys and must differ between the ways.
 */
const Sheet = ({ onClose, open, ways }: Props) => (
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
