import { useContext } from 'react'
import { BILLER_REQUIRED_DATA, type BillPayProduct } from '../../../contract/billPay'
import { UserContext } from '../../core/contexts/contexts'
import { formatMoney } from '../../locale/formats/formatMoney'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useFormattingLocale } from '../../locale/messages/MessagesContext'
import { CurrencyTextField } from '../../ui/forms/CurrencyTextField'
import { Form } from '../../ui/forms/Form'
import { useStepInput } from '../../ui/forms/InputContext'
import { SelectField } from '../../ui/forms/SelectField'
import { amountErrorKeys, errorKey } from '../../ui/forms/validationErrors'
import { AvailableBalance } from '../accounts/balances/AvailableBalance'
import { OwnAccountRow } from '../accounts/receipt/AccountRow'
import { SwapAccountDialog } from '../accounts/SwapAccountDialog'
import { useMoneyCall } from '../money/flow/useMoneyCall'
import { BillInput, type BillValues } from './BillInput'
import { beginMexicanBill, cancelBill } from './billPayCalls'
import { TypedTwice } from './TypedTwice'
import { VendorHeading } from './VendorHeading'

function AmountLabel({ allowUserAmount, amount }: BillPayProduct) {
  const minimum = formatMoney(useFormattingLocale(), amount, 'MXN')
  if (!allowUserAmount) return <FormattedMessage id="global.Payment Amount" />
  if (amount === 0) return <FormattedMessage id="global.Price / Amount to pay" />
  return <FormattedMessage id="global.Amount to pay (Min: {amount})" values={{ amount: minimum }} />
}

interface Props {
  readonly id: string
  /** All products are from one company. */
  readonly products: readonly BillPayProduct[]
}

/** The chosen product decides which fields are shown and how they are checked. */
export function MexicanBillForm({ id, products }: Props) {
  const user = useContext(UserContext)
  const productOf = ({ productId }: BillValues) =>
    products.length === 1 ? products[0] : products.find(({ productID }) => productID === productId)
  const form = useMoneyCall({
    name: 'wallet.pay-bills',
    action: 'initiate',
    values: useStepInput(BillInput),
    validate: async (values) =>
      (await import('./validateBill')).validateMexicanBill(values, productOf(values), user),
    send: beginMexicanBill,
    callOff: cancelBill,
  })
  const product = productOf(form.values)
  const productField = form.field('productId', {
    errorKeys: ['productId', 'invalidProductID'],
    // A value that is wrong for one product may be right for another.
    decides: form.validationErrors.map(errorKey),
  })
  const amountField = form.field('amount', {
    errorKeys: [...amountErrorKeys, 'invalidAmount'],
    decides: ['fundsUnavailable'],
  })
  return (
    <Form form={form} id={id}>
      <VendorHeading
        serviceID={products[0]?.serviceID}
        name={products[0]?.service ?? ''}
        detail={products.length === 1 && product?.product}
      />
      <OwnAccountRow accountID={user.activeAccount.accountID} isPaidIn={false} />
      {products.length > 1 && (
        <SelectField
          {...productField}
          value={product?.productID ?? ''}
          label="global.Select a product"
          options={products.map(({ product: label, productID }) => ({ value: productID, label }))}
        />
      )}
      {product && (
        <>
          <CurrencyTextField
            {...amountField}
            {...(!product.allowUserAmount && { value: product.amount.toFixed(2), disabled: true })}
            currencyCode="MXN"
            hideCurrencyCode
            isLarge
            label={<AmountLabel {...product} />}
            helperText={<AvailableBalance account={user.activeAccount} currencyCode="MXN" />}
          />
          {product.requiredData === BILLER_REQUIRED_DATA.MOBILE ? (
            <TypedTwice
              form={form}
              name="phoneNumber"
              labels={['global.Mobile Number', 'global.Confirm Mobile Number']}
              errorKeys={['invalidPhoneOrReference', 'minimumReferenceNumber']}
            />
          ) : (
            <TypedTwice
              form={form}
              name="billNumber"
              labels={['global.Bill Reference Number', 'global.Confirm Bill Reference Number']}
              errorKeys={['invalidPhoneOrReference', 'minimumReferenceNumber']}
            />
          )}
          <TypedTwice
            form={form}
            name="accountNumber"
            labels={['global.Account_Number_Optional', 'global.Confirm_Account_Number_Optional']}
          />
        </>
      )}
      <SwapAccountDialog open={user.activeAccount.isDebit} />
    </Form>
  )
}
