/*
 * Collects the amount, currency and optional message for the recipient held in RecipientInput and
 * submits them through useSendMoney. The outer component guards against a missing recipient; the
 * inner one holds the form, so its hooks run with a recipient at hand. The submit button lies
 * outside the form and reaches it by id. A notice from useSendMoney opens a dialog whose
 * confirmation calls the same submit again.
 */
import { useContext } from 'react'
import { AvailableBalance } from '../../accounts/balances/AvailableBalance'
import { CurrencySelectField } from '../../accounts/balances/CurrencySelectField'
import { UserContext } from '../../app/contexts/contexts'
import type { Recipient } from '../../contacts/find/Recipient'
import { StepperBackButton } from '../../ui/controls/StepperBackButton'
import { StepperNextButton } from '../../ui/controls/StepperNextButton'
import { CurrencyTextField } from '../../ui/forms/CurrencyTextField'
import { Form } from '../../ui/forms/Form'
import { TextField } from '../../ui/forms/TextField'
import { amountErrorKeys } from '../../ui/forms/validationErrors'
import { StepFrame } from '../../ui/pages/flow/StepFrame'
import { useRouteParams } from '../../ui/pages/RouteParamsContext'
import { Redirect, useLocation } from '../../ui/pages/router'
import { expressRouteReverse } from '../../ui/pages/routes'
import { RecipientInput } from '../flow/RecipientInput'
import { RecipientRow } from '../flow/RecipientRow'
import { SendMoneyNoticeDialog } from './SendMoneyNoticeDialog'
import { pageWalletSendMoneyUserAppPickerRoute, pageWalletSendMoneyUserRoute } from './sendMoneyPages'
import { useSendMoney } from './useSendMoney'

const formId = 'wallet-send-money-amount'
/**
 * Error keys shown at the amount field; the limits on sending and on the recipient's balance
 * belong there because a different amount can cure them.
 */
const amountKeys = ['belowMinimumDebitSendAmount', 'RecipientAboveAggregateBalanceLimit', ...amountErrorKeys]
/**
 * Keys about the accounts or the verification of either side have no field of their own, so they
 * appear under the message.
 */
const messageKeys = ['userHasNoDebitAccount', 'message', 'fromUserUnverified', 'userUnverified']

export function SendMoneyAmountStep() {
  const { counterParty } = useContext(RecipientInput).get().values
  // The handle comes from the route and the recipient from the context, so after a reload the
  // first survives without the second.
  const { userHandle = '' } = useRouteParams()

  // After a reload nobody is chosen any more.
  if (!counterParty) return <Redirect replace to={pageWalletSendMoneyUserRoute} />
  return <SendMoneyAmountForm recipient={counterParty} userHandle={userHandle} />
}

/**
 * A component of its own because useSendMoney needs a recipient, and hooks may not follow the
 * early return above.
 */
function SendMoneyAmountForm({ recipient, userHandle }: { recipient: Recipient; userHandle: string }) {
  const { activeAccount } = useContext(UserContext)
  // One entry leaves nothing to choose: with a list of 1 Back goes to the user step, with 2 to the
  // app picker.
  const hasChoice = useContext(RecipientInput).get().values.counterPartyList.length > 1
  const [, navigate] = useLocation()
  const { form, isFromCard, notice } = useSendMoney(recipient, userHandle)
  const { currencyCode } = form.values
  const currencyField = form.field('currencyCode')

  const goBack = () => {
    const route = hasChoice ? pageWalletSendMoneyUserAppPickerRoute : pageWalletSendMoneyUserRoute
    // Replacing the history entry keeps the steps from piling up behind the browser's Back button.
    navigate(expressRouteReverse(route, { userHandle }), { replace: true })
  }
  return (
    <StepFrame
      previous={<StepperBackButton onClick={goBack} />}
      next={<StepperNextButton type="submit" form={formId} />}
    >
      <RecipientRow userHandle={userHandle} />
      <Form form={form} id={formId}>
        <CurrencySelectField
          {...currencyField}
          // A card pays in dollars, but the account may have changed after another currency was chosen.
          disabled={currencyField.disabled || (isFromCard && currencyCode === 'USD')}
          onChange={(code) => {
            // Errors found for the former currency say nothing about the new one, so they go
            // before the value changes.
            form.clearErrors()
            form.setValues({ currencyCode: code })
          }}
        />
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
          label="global.Message_Optional"
          maxLength={100}
        />
      </Form>
      <SendMoneyNoticeDialog notice={notice} onConfirm={form.submit} />
    </StepFrame>
  )
}
