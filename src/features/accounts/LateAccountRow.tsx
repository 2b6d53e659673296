import Box from '@mui/material/Box'
import { taskWidth } from '../../ui/layout/theme'
import { LateRow } from '../../ui/pages/flow/LateAnswerRow'
import { useSubmitting } from '../../ui/pages/VisitContext'
import { useAwaitedAccountID } from './useSwitchAccount'

/** Says that the chosen account is still loading. A form that waits for it says so itself. */
export function LateAccountRow() {
  const isWaiting = useAwaitedAccountID() !== 0
  const isSubmitting = useSubmitting()
  return (
    <Box sx={{ width: '100%', maxWidth: taskWidth, mx: 'auto', px: 2.5 }}>
      <LateRow isWaiting={isWaiting && !isSubmitting} />
    </Box>
  )
}
