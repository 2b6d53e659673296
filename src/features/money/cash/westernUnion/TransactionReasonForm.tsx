/*
 * Shows a short form with a single question, the reason for a transfer. It keeps no state: the
 * field's value and the submit action both come from the caller.
 */
import Typography from '@mui/material/Typography'
import { FormattedMessage } from '../../../../locale/messages/FormattedMessage'
import { HiddenSubmit } from '../../../../ui/controls/HiddenSubmit'
import type { FieldProps } from '../../../../ui/forms/useForm'
import { TransactionReasonField } from './OptionFields'

interface Props {
  readonly id?: string
  readonly field: FieldProps
  readonly onSubmit: () => void
}

/** Replaces the current step if Western Union asks for the reason of a transfer. */
export const TransactionReasonForm = ({ field, id = 'transaction-reason-form', onSubmit }: Props) => (
  <form
    id={id}
    noValidate
    onSubmit={(event) => {
      // Without this the browser would submit the form itself and load a new page, which would
      // lose the state of the flow.
      event.preventDefault()
      onSubmit()
    }}
  >
    <Typography sx={{ mb: 2 }}>
      <FormattedMessage id="WU_Needs_Transaction_Reason" />
    </Typography>
    <TransactionReasonField {...field} />
    <HiddenSubmit />
  </form>
)
