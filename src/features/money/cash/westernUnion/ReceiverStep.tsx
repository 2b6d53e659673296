/*
 * Shows the form for a Western Union payout to another person and submits it through
 * `useCashCall`. The form's values go to `validateReceiver`, which is loaded on demand and returns
 * the extra part of the request. The peso balance links the display and the check: if it is too
 * low, the box for paying at the counter is shown as ticked and locked, and the validator gets the
 * same answer. Both sides must therefore use the same test of the balance.
 */
import Typography from '@mui/material/Typography'
import { useContext } from 'react'
import { westernUnionLargeAmount } from '../../../../../contract/westernUnionOptions'
import { UserContext } from '../../../../core/contexts/contexts'
import { FormattedMessage } from '../../../../locale/messages/FormattedMessage'
import { useFormatMessage } from '../../../../locale/messages/MessagesContext'
import { AddressForm } from '../../../../ui/addresses/AddressForm'
import { CheckboxField } from '../../../../ui/forms/CheckboxField'
import { FormSectionHeader } from '../../../../ui/forms/FormSectionHeader'
import { ReadOnlyTextField } from '../../../../ui/forms/ReadOnlyTextField'
import { TextField } from '../../../../ui/forms/TextField'
import { availableIn } from '../../../accounts/balances/AvailableBalance'
import type { CashValues } from '../CashInput'
import { DetailsForm } from '../DetailsForm'
import type { DetailsStepProps } from '../MethodDetailsStep'
import { useCashCall } from '../useCashCall'
import { RelationshipField, TransactionReasonField } from './OptionFields'

const checked = { checkOnLeave: true }
const asOnID = <FormattedMessage id="Name_As_On_Receiver_ID" />
const optional = <FormattedMessage id="Optional" />

/** Asks who gets the cash, and how the user pays. Autofill is off: it would enter the user's own name and address. */
export default function ReceiverStep({ flow }: DetailsStepProps) {
  const { activeAccount } = useContext(UserContext)
  const formatMessage = useFormatMessage()
  // Compares in pesos, whatever the route says. With 1000 available, an amount of 1500 is short
  // and 1000 is not. An empty amount counts as 0.
  const isBalanceShort = ({ amount }: CashValues) => availableIn(activeAccount, 'PHP') < Number(amount)
  // The forced tick is only displayed and never stored in `paysAtCounter`, so it has to be worked
  // out again here from the values being checked. Without it, a user with a low balance would see
  // a ticked box, but the request would get the type for a payment from the balance.
  const form = useCashCall(flow, async (values) => {
    const { validateReceiver } = await import('./validateReceiver')
    return validateReceiver({ ...values, paysAtCounter: values.paysAtCounter || isBalanceShort(values) })
  })
  // Recalculated on each render, so the box follows the amount. If the user lowers the amount to
  // what the balance covers, the box unlocks and shows the user's own earlier choice again.
  const isShort = isBalanceShort(form.values)
  const counter = form.field('paysAtCounter')
  // The reason field appears from `westernUnionLargeAmount` upwards, the same limit from which
  // `validateReceiver` requires a reason. If the two differed, the user could get an error for a
  // field that isn't on the page. The country code of the address form must likewise match the
  // `PH` entry that the validator reads.
  return (
    <DetailsForm id="receiver-details-form" flow={flow} form={form}>
      <TextField
        {...form.field('receiverName1', checked)}
        autoComplete="off"
        helperText={asOnID}
        label="global.Legal_Name_0"
      />
      <TextField
        {...form.field('receiverName2', checked)}
        autoComplete="off"
        helperText={optional}
        label="global.Legal_Name_1"
      />
      <TextField
        {...form.field('receiverName3', checked)}
        autoComplete="off"
        helperText={asOnID}
        label="global.Legal_Name_2"
      />
      <RelationshipField {...form.field('relationshipToSender')} label="global.Relationship To Receiver" />
      {Number(form.values.amount) >= westernUnionLargeAmount && (
        <TransactionReasonField {...form.field('transactionReason')} />
      )}
      <ReadOnlyTextField
        id="delivery-service-select-field"
        label="global.Delivery Service"
        value={formatMessage('global.Money in Minutes')}
      />

      <FormSectionHeader textId="global.Receiver Address" />
      <Typography variant="body2" sx={{ color: 'text.secondary' }}>
        {optional}
      </Typography>
      <AddressForm form={form} countryCode="PH" isOfUser={false} />

      <FormSectionHeader textId="Payment_Details" />
      <TextField
        {...form.field('receiverMessage', checked)}
        helperText={<FormattedMessage id="Message_Upcharge_Note" />}
        label="global.Message"
      />
      <TextField
        {...form.field('senderPromoCode', { errorKeys: ['invalidPromoCode'] })}
        autoComplete="off"
        helperText={optional}
        label="global.Promo Code"
      />
      <CheckboxField
        {...counter}
        disabled={counter.disabled || isShort}
        label={
          isShort ? (
            <Typography color="textPrimary">
              <FormattedMessage id="Funds_Unavailable_Pay_In_Store" />
            </Typography>
          ) : (
            'Pay_In_Store'
          )
        }
        value={counter.value || isShort}
      />

      <FormSectionHeader textId="MyWU_Membership" />
      <TextField
        {...form.field('myWUNumber', checked)}
        autoComplete="off"
        helperText={optional}
        inputMode="numeric"
        label="MyWU_Number"
      />
      <CheckboxField {...form.field('enrollInMyWU')} label="Enroll_In_My_WU" />
    </DetailsForm>
  )
}
