/*
 * Shows the form for receiving a Western Union transfer in the wallet and submits it through
 * `useCashCall`. The transfer's details are checked by `validateTransfer`, and its result is
 * merged into the request. Errors come back as one list, which is split here: some belong to a
 * field of their own, and the rest appear at the transfer's number.
 */
import InputAdornment from '@mui/material/InputAdornment'
import { westernUnionLargeAmount } from '../../../../../contract/westernUnionOptions'
import { FormattedMessage } from '../../../../locale/messages/FormattedMessage'
import { InfoButton } from '../../../../ui/controls/InfoButton'
import { FormSectionHeader } from '../../../../ui/forms/FormSectionHeader'
import { TextField } from '../../../../ui/forms/TextField'
import { errorKey } from '../../../../ui/forms/validationErrors'
import { DetailsForm } from '../DetailsForm'
import type { DetailsStepProps } from '../MethodDetailsStep'
import { type CheckDetails, useCashCall } from '../useCashCall'
import { RelationshipField, TransactionReasonField } from './OptionFields'

/**
 * The validator is loaded at the first check, which keeps it out of the code needed to show the
 * form.
 */
const checkTransfer: CheckDetails = async (values) => {
  const { validateTransfer } = await import('./validateTransfer')
  return validateTransfer(values)
}

/**
 * Fields that show their own errors. A new field with its own errors belongs in this list too, or
 * its errors would also appear at the number.
 */
const otherFields = ['relationshipToSender', 'transactionReason', 'myWUNumber']

/** Asks for the Western Union transfer that the user wants to receive in the wallet. */
export function TransferStep({ flow }: DetailsStepProps) {
  // With errors for `myWUNumber` and `serverError`, for example, `refusals` holds only
  // `serverError`, and the number's field shows it.
  const form = useCashCall(flow, checkTransfer)
  // All other refusals by Western Union are shown at the transfer's number.
  const refusals = form.validationErrors.map(errorKey).filter((key) => !otherFields.includes(key))
  return (
    <DetailsForm id="wallet-cash-details" flow={flow} form={form}>
      <FormSectionHeader textId="WU_Details" />
      <TextField
        {...form.field('mtcn', { errorKeys: ['mtcn', ...refusals], checkOnLeave: true })}
        id="standard-name"
        label="western_union_label_mtcn"
        inputMode="numeric"
        autoComplete="off"
        endAdornment={
          <InputAdornment position="end">
            <InfoButton>
              <FormattedMessage id="global.WesternUnion.Tooltip.Message" />
            </InfoButton>
          </InputAdornment>
        }
      />
      <RelationshipField {...form.field('relationshipToSender')} label="global.Relationship To Sender" />
      {Number(form.values.amount) >= westernUnionLargeAmount && (
        <TransactionReasonField {...form.field('transactionReason')} />
      )}
      <FormSectionHeader textId="MyWU_Membership" />
      <TextField
        {...form.field('myWUNumber', { checkOnLeave: true })}
        label="MyWU_Number"
        autoComplete="off"
      />
    </DetailsForm>
  )
}
