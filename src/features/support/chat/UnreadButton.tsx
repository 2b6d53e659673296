import { useEffect, useState } from 'react'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { ChevronDownIcon } from '../../../ui/controls/icons'

/** In ms. A number that keeps changing would distract the user from reading. */
const calmMs = 3000

interface Props {
  readonly count: number
  readonly onClick: () => void
}

/** Scrolls down to messages that have arrived while the user was reading further up. */
export function UnreadButton({ count, onClick }: Props) {
  const [{ latest, shown }, setCounts] = useState({ latest: 0, shown: 0 })
  if (count !== latest) setCounts({ latest: count, shown: count < latest ? count : shown })
  useEffect(() => {
    if (count <= shown) return
    const timer = setTimeout(() => setCounts({ latest: count, shown: count }), calmMs)
    return () => clearTimeout(timer)
  }, [count, shown])
  return shown > 0 ? (
    <Button
      variant="contained"
      onClick={onClick}
      startIcon={<ChevronDownIcon />}
      sx={{ position: 'absolute', insetInlineEnd: 16, bottom: 16, minHeight: 48, boxShadow: 4 }}
    >
      <FormattedMessage id="NUM_MESSAGES" values={{ num: shown }} />
    </Button>
  ) : null
}
