import { useContext } from 'react'
import { BILLER_TYPE, type USVendor } from '../../../contract/billPay'
import { EventsContext, UserContext } from '../../core/contexts/contexts'
import { CurrencyTextField } from '../../ui/forms/CurrencyTextField'
import { Form } from '../../ui/forms/Form'
import { useStepInput } from '../../ui/forms/InputContext'
import { TextField } from '../../ui/forms/TextField'
import { amountErrorKeys } from '../../ui/forms/validationErrors'
import { VisitContext } from '../../ui/pages/VisitContext'
import { AvailableBalance } from '../accounts/balances/AvailableBalance'
import { OwnAccountRow } from '../accounts/receipt/AccountRow'
import { useMoneyCall } from '../money/flow/useMoneyCall'
import { BillInput } from './BillInput'
import { beginUSBill, cancelBill } from './billPayCalls'
import { VendorHeading } from './VendorHeading'

interface Props {
  readonly id: string
  readonly vendor: USVendor
}

export function USBillForm({ id, vendor }: Props) {
  const events = useContext(EventsContext)
  const user = useContext(UserContext)
  const visit = useContext(VisitContext)
  /**
   * The host takes the money from the account that was loaded last. This may be another account, for example if another
   * window has loaded one. So load the active account again before the payment.
   */
  const askForAccount = () =>
    new Promise<boolean>((resolve) =>
      events.next({
        name: 'cache.fetch.account',
        data: user.activeAccount.accountID,
        // The account is already shown, so there is no need to switch to it.
        isWanted: () => false,
        onUpdate: (error) => resolve(!error),
      }),
    )
  const form = useMoneyCall({
    name: 'wallet.pay-bills',
    action: 'initiate',
    values: useStepInput(BillInput),
    validate: async (values) => (await import('./validateBill')).validateUSBill(values, vendor, user.id),
    send: async (...call) => {
      const isReady = await askForAccount()
      // If the user has left meanwhile, nothing is paid.
      return isReady && !visit.isLeft ? beginUSBill(...call) : { kind: 'unanswered' }
    },
    callOff: cancelBill,
  })
  return (
    <Form form={form} id={id}>
      <VendorHeading name={vendor.billerName} detail={vendor.accountNo} serviceID={vendor.serviceID} />
      <OwnAccountRow accountID={user.activeAccount.accountID} isPaidIn={false} />
      <CurrencyTextField
        {...form.field('amount', {
          errorKeys: [...amountErrorKeys, 'fundsUnavailableDebit', 'invalidAmount'],
        })}
        autoFocus
        currencyCode="USD"
        hideCurrencyCode
        isLarge
        label="global.Price / Amount to pay"
        helperText={<AvailableBalance account={user.activeAccount} currencyCode="USD" />}
      />
      {vendor.billerType === BILLER_TYPE.BY_CHECK && (
        <TextField {...form.field('memo')} label="global.Memo" autoComplete="off" />
      )}
    </Form>
  )
}
