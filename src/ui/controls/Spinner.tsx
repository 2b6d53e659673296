import CircularProgress, { type CircularProgressProps } from '@mui/material/CircularProgress'
import { useFormatMessage } from '../../locale/messages/MessagesContext'

export function Spinner(props: CircularProgressProps) {
  const formatMessage = useFormatMessage()
  return <CircularProgress aria-label={formatMessage('global.Loading...')} color="secondary" {...props} />
}
