import Box from '@mui/material/Box'
import { useContext, useEffect, useEffectEvent, useState } from 'react'
import { CaptureErrorContext } from '../../app/contexts/contexts'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../controls/Button'

interface Props {
  /** May be called again while it is still under way, when somebody scrolls to and fro. */
  readonly load: () => Promise<unknown>
}

/** Who only rushes past loads nothing. */
const restMs = 150

/**
 * The row of a `LongList` where some are missing: at its end, at its start or between. It loads them as soon as somebody
 * comes near. Give it another key when the next ones are missing.
 */
export function MoreRow({ load }: Props) {
  const captureError = useContext(CaptureErrorContext)
  const [hasFailed, setFailed] = useState(false)
  const loadNow = useEffectEvent(() =>
    load().catch((error) => {
      captureError(error)
      setFailed(true)
    }),
  )
  useEffect(() => {
    if (hasFailed) return
    const timer = setTimeout(loadNow, restMs)
    return () => clearTimeout(timer)
  }, [hasFailed])
  return (
    <Box component="li" sx={{ py: 2, color: 'text.secondary', textAlign: 'center' }}>
      {hasFailed ? (
        <Button onClick={() => setFailed(false)}>
          <FormattedMessage id="Try_Again" />
        </Button>
      ) : (
        <FormattedMessage id="global.Loading..." />
      )}
    </Box>
  )
}
