import Box from '@mui/material/Box'
import { TRANS_STATE } from '../../../contract/enumerations'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { CheckIcon, ClockHandsIcon, CloseIcon } from '../../ui/controls/icons'

const { COMPLETE, INITIATED, PENDING } = TRANS_STATE

const lookOf = (transStateID: number) => {
  if (transStateID === COMPLETE) return { Icon: CheckIcon, colour: 'success.main' }
  const isWaiting = transStateID === PENDING || transStateID === INITIATED
  return isWaiting
    ? { Icon: ClockHandsIcon, colour: 'warning.main' }
    : { Icon: CloseIcon, colour: 'text.secondary' }
}

/** Sits on the corner of the picture, so that the text has the row's whole width. */
export function TransactionStateIcon({ transStateID }: { readonly transStateID: number }) {
  const title = useFormatMessage()(`constants.transState.${transStateID}`)
  const { colour, Icon } = lookOf(transStateID)
  return (
    <Box
      sx={{
        position: 'absolute',
        right: -5,
        bottom: -4,
        display: 'grid',
        placeItems: 'center',
        width: 20,
        height: 20,
        borderRadius: '50%',
        boxSizing: 'border-box',
        color: 'common.white',
        bgcolor: colour,
        boxShadow: ({ palette }) => `0 0 0 2px ${palette.background.paper}`,
      }}
    >
      <Icon sx={{ fontSize: 14, '& path': { strokeWidth: 3 } }} titleAccess={title} />
    </Box>
  )
}
