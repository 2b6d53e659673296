/*
 * Collects the two accounts, the currency and the amount of a transfer between the user's own
 * accounts. Users with fewer than two approved accounts get an invitation to create one in place
 * of the form. The form starts from the flow's shared input, checks the values against the schema
 * and the balances, and then creates the transfer through useMoneyCall. Shortcuts for moving money
 * to or from a bank stand above either view.
 */
import Card from '@mui/material/Card'
import { useContext } from 'react'
import { isAccountApproved } from '../../../../contract/isAccountApproved'
import type { UserAccount } from '../../../../contract/records'
import { MetadataContext, UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { WalletIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { CurrencyTextField } from '../../../ui/forms/CurrencyTextField'
import { Form } from '../../../ui/forms/Form'
import { useStepInput } from '../../../ui/forms/InputContext'
import { SelectField } from '../../../ui/forms/SelectField'
import { amountErrorKeys } from '../../../ui/forms/validationErrors'
import { MenuRow } from '../../../ui/layout/MenuRow'
import { StepFrame } from '../../../ui/pages/flow/StepFrame'
import { accountComparator } from '../../accounts/accountComparator'
import { getAccountDisplayName } from '../../accounts/accountNames'
import { AvailableBalance } from '../../accounts/balances/AvailableBalance'
import { CurrencySelectField } from '../../accounts/balances/CurrencySelectField'
import { cashWays } from '../cash/cashWays'
import { useMoneyCall } from '../flow/useMoneyCall'
import { SubAccountTransferInput } from './SubAccountTransferInput'
import { cancelSubAccountTransfer, initiateSubAccountTransfer } from './subAccountTransferCalls'

/**
 * Links the submit button to the form by id, because the button is handed to the frame and is not
 * a child of the form.
 */
const formId = 'wallet-subaccount-transfer'
/** Errors that depend on several fields. */
const decides = ['fundsUnavailable', 'isSameAccount', 'incompatibleCurrency']

export function SubAccountTransferFormStep() {
  // Accounts that are not approved do not count: a user with one approved and one pending account
  // has a list of length 1 and sees the panel.
  const accounts = useContext(UserContext).accounts.filter(isAccountApproved).toSorted(accountComparator)
  return accounts.length > 1 ? <SubAccountTransferForm accounts={accounts} /> : <NeedsSecondAccount />
}

/** Most users who look for transfers want to move money to or from a bank. */
function BankTransfers() {
  const ways = cashWays(useContext(MetadataContext), 'USD')
  // With no ways to offer this yields false, which React renders as nothing, so no empty card is
  // left on the page.
  return (
    ways.length > 0 && (
      <Card component="ul" sx={{ m: 0, mb: 2.5, p: 0 }}>
        {ways.map(({ Icon, textId, to }) => (
          <MenuRow key={to} icon={<Icon />} textId={textId} to={to} />
        ))}
      </Card>
    )
  )
}

/**
 * A transfer needs two different accounts, so the way forward here is to create another. The bank
 * shortcuts stay, as they do not need a second account.
 */
const NeedsSecondAccount = () => (
  <StepFrame>
    <BankTransfers />
    <MessagePanel
      icon={<WalletIcon />}
      actions={
        <ButtonLink to="/wallet/subaccounts/create" variant="contained">
          <FormattedMessage id="global.Create_Account" />
        </ButtonLink>
      }
    >
      <FormattedMessage id="Needs_Second_Account" />
    </MessagePanel>
  </StepFrame>
)

/**
 * A component of its own, so that the hooks of the form run only when there are enough accounts to
 * choose from. It expects the approved accounts, already sorted.
 */
function SubAccountTransferForm({ accounts }: { readonly accounts: readonly UserAccount[] }) {
  const formatMessage = useFormatMessage()
  const user = useContext(UserContext)
  const form = useMoneyCall({
    name: 'wallet.subaccount.transfer',
    action: 'initiate',
    values: useStepInput(SubAccountTransferInput),
    // The field holds text and the request needs a number: '12.5' becomes 12.5. An empty field is
    // left out, because Number('') is 0 and would look like a typed zero and not like a missing
    // amount.
    validate: async ({ amount, ...transfer }) => {
      // Imported on first use, so the validation code is not a static dependency of the form.
      const { validateSubAccountTransfer } = await import('./validateSubAccountTransfer')
      // Gets all the user's accounts and not just the approved ones on offer, and looks up both
      // chosen ids among them.
      return validateSubAccountTransfer(
        { ...transfer, userId: user.id, ...(amount !== '' && { amount: Number(amount) }) },
        user.accounts,
      )
    },
    send: initiateSubAccountTransfer,
    callOff: cancelSubAccountTransfer,
  })

  const { currencyCode } = form.values
  // The value is the numeric account id, the same type that fromAccount and toAccount have in the
  // form's values and in the request.
  const options = accounts.map((account) => ({
    value: account.accountID,
    label: getAccountDisplayName(formatMessage, account),
  }))
  // Shows what the chosen account holds in the currency selected now, so both balances follow a
  // change of account or currency. The account is undefined if the id is not among the approved
  // ones.
  const balanceOf = (chosen: number) => (
    <AvailableBalance
      account={accounts.find(({ accountID }) => accountID === chosen)}
      currencyCode={currencyCode}
    />
  )
  // Errors that concern several fields are shown where the user can best correct them:
  // isSameAccount at the receiving account, incompatibleCurrency at the currency. All four fields
  // also receive the shared list of such errors.
  return (
    <StepFrame next={<StepperNextButton type="submit" form={formId} />}>
      <BankTransfers />
      <Form form={form} id={formId}>
        <SelectField
          {...form.field('fromAccount', {
            errorKeys: ['fromAccount', 'fromAccountInvalid', 'userUnverified'],
            decides,
          })}
          label="From_Account"
          options={options}
          helperText={balanceOf(form.values.fromAccount)}
        />
        <SelectField
          {...form.field('toAccount', {
            errorKeys: ['toAccount', 'toAccountInvalid', 'isSameAccount'],
            decides,
          })}
          label="To_Account"
          options={options}
          helperText={balanceOf(form.values.toAccount)}
        />
        <CurrencySelectField
          {...form.field('currencyCode', { errorKeys: ['currencyCode', 'incompatibleCurrency'], decides })}
        />
        <CurrencyTextField
          {...form.field('amount', { errorKeys: amountErrorKeys, decides })}
          currencyCode={currencyCode}
          hideCurrencyCode
          isLarge
        />
      </Form>
    </StepFrame>
  )
}
