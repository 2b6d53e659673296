import type { ButtonProps } from '@mui/material/Button'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useSubmitting } from '../pages/VisitContext'
import { Button } from './Button'
import { ForwardIcon } from './icons'
import { StepperSlot } from './StepperSlot'

type Props = Pick<ButtonProps, 'children' | 'disabled' | 'form' | 'id' | 'onClick' | 'type'>

export const StepperNextButton = ({ children, ...rest }: Props) => (
  <StepperSlot>
    <Button
      id="next"
      endIcon={<ForwardIcon />}
      loading={useSubmitting()}
      loadingPosition="end"
      variant="contained"
      {...rest}
    >
      {children ?? <FormattedMessage id="global.Next" />}
    </Button>
  </StepperSlot>
)
