import { styled } from '@mui/material/styles'
import { ignoreTapsWhileOpening } from '../layout/theme'

/**
 * Around a step's button: ignores taps while it opens, instead of the button. A button that has this animation itself
 * takes longer to show that it was pressed.
 */
export const StepperSlot = styled('span')({
  ...ignoreTapsWhileOpening,
  display: 'contents',
  '& > .MuiButton-root': { animation: 'none', flexGrow: 'inherit' },
})
