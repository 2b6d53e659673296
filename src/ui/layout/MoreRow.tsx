import Box from '@mui/material/Box'
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react'
import { CaptureErrorContext } from '../../core/contexts/contexts'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../controls/Button'
import { LoadingRow } from './LoadingRow'

interface Props {
  /** May be called again while it is still running, if the user scrolls back and forth. */
  readonly load: () => Promise<unknown>
}

/** If the user only scrolls past, nothing is loaded. */
const restMs = 150
/** Doubled after each failure. */
const firstPauseMs = 1000
const longestPauseMs = 30_000

/**
 * Stands where rows of a `LongList` are missing: at its end, at its start or between rows. Loads them when the user
 * comes near, and tries again after a failure. When other rows are missing next, give it another `key`.
 */
export function MoreRow({ load }: Props) {
  const captureError = useContext(CaptureErrorContext)
  const failures = useRef(0)
  const [isPausing, setPausing] = useState(false)
  const loadNow = useEffectEvent(() =>
    load().catch((error) => {
      captureError(error)
      failures.current++
      setPausing(true)
    }),
  )
  useEffect(() => {
    const pause = Math.min(firstPauseMs * 2 ** (failures.current - 1), longestPauseMs)
    const timer = isPausing ? setTimeout(() => setPausing(false), pause) : setTimeout(loadNow, restMs)
    return () => clearTimeout(timer)
  }, [isPausing])
  return isPausing ? (
    <Box component="li" sx={{ py: 1, textAlign: 'center' }}>
      <Button onClick={() => setPausing(false)}>
        <FormattedMessage id="Try_Again" />
      </Button>
    </Box>
  ) : (
    <li>
      <LoadingRow>
        <FormattedMessage id="global.Loading..." />
      </LoadingRow>
    </li>
  )
}
