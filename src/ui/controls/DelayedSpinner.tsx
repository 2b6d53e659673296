import type { CircularProgressProps } from '@mui/material/CircularProgress'
import Fade from '@mui/material/Fade'
import { Spinner } from './Spinner'

interface Props {
  readonly color?: CircularProgressProps['color']
  readonly loading: boolean
  /** In ms. If the wait is shorter, no spinner is shown. */
  readonly timeout?: number
}

export const DelayedSpinner = ({ color, loading, timeout = 800 }: Props) => (
  <Fade in={loading} style={{ transitionDelay: loading ? `${timeout}ms` : '0ms' }} unmountOnExit>
    <Spinner color={color} />
  </Fade>
)
