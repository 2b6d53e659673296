import { type ReactNode, useContext } from 'react'
import { longestNote } from '../../../../contract/inputLimits'
import { UserContext } from '../../../core/contexts/contexts'
import { StepperBackButton } from '../../../ui/controls/StepperBackButton'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { CurrencyTextField } from '../../../ui/forms/CurrencyTextField'
import { Form } from '../../../ui/forms/Form'
import { TextField } from '../../../ui/forms/TextField'
import type { FieldProps } from '../../../ui/forms/useForm'
import { amountErrorKeys } from '../../../ui/forms/validationErrors'
import { StepFrame } from '../../../ui/pages/flow/StepFrame'
import { AvailableBalance } from '../../accounts/balances/AvailableBalance'
import { CurrencySelectField } from '../../accounts/balances/CurrencySelectField'
import { OwnAccountRow } from '../../accounts/receipt/AccountRow'
import type { AmountFormProps } from './RecipientFlow'
import { RecipientRow } from './RecipientRow'
import { TransferDisallowedDialog } from './TransferDisallowedDialog'
import type { RecipientAmount } from './useRecipientAmount'

interface Props extends Omit<AmountFormProps, 'recipient'>, RecipientAmount {
  readonly id: string
  readonly messageFieldId: string
  readonly personLabelId: 'Payer' | 'global.To'
  readonly currencyField: FieldProps
  /** The flow's own dialogs. */
  readonly children?: ReactNode
}

// Each flow uses only some of these.
const amountKeys = [
  'belowMinimumDebitSendAmount',
  'RecipientAboveAggregateBalanceLimit',
  'aboveAggregateBalanceLimit',
  ...amountErrorKeys,
]
const messageKeys = [
  'userHasNoDebitAccount',
  'message',
  'fromUserUnverified',
  'toUserUnverified',
  'userUnverified',
]

/** Asks for the amount, and for a message to the other person. */
export function RecipientAmountFrame(props: Props) {
  const { children, currencyField, disallowed, form, id, messageFieldId, onBack, personLabelId, userHandle } =
    props
  const { activeAccount } = useContext(UserContext)
  const { currencyCode } = form.values
  return (
    <StepFrame
      previous={<StepperBackButton onClick={onBack} />}
      next={<StepperNextButton type="submit" form={id} />}
    >
      <RecipientRow labelId={personLabelId} userHandle={userHandle} />
      <Form form={form} id={id}>
        <OwnAccountRow accountID={activeAccount.accountID} isPaidIn={personLabelId === 'Payer'} />
        <CurrencySelectField {...currencyField} />
        <CurrencyTextField
          {...form.field('amount', { errorKeys: amountKeys })}
          autoFocus
          currencyCode={currencyCode}
          hideCurrencyCode
          isLarge
          helperText={<AvailableBalance account={activeAccount} currencyCode={currencyCode} />}
        />
        <TextField
          {...form.field('message', { errorKeys: messageKeys })}
          id={messageFieldId}
          label="global.Message_Optional"
          maxLength={longestNote}
        />
      </Form>
      <TransferDisallowedDialog reason={disallowed} />
      {children}
    </StepFrame>
  )
}
