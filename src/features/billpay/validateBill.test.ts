import { expect, test } from 'vitest'
import { BILLER_REQUIRED_DATA } from '../../../contract/billPay'
import type { User } from '../../../contract/records'
import { messageIdSuffix } from '../../ui/forms/validationErrors'
import { type BillValues, noBillValues } from './BillInput'
import { validateMexicanBill, validateUSBill } from './validateBill'

const user = {
  id: 7,
  activeAccount: { accountID: 70, balances: [{ currencyCode: 'MXN', available: 900 }] },
} as unknown as User

const product = {
  productID: 14001,
  serviceID: 140,
  service: 'Luz del Valle',
  product: 'Recibo de luz',
  amount: 0,
  allowUserAmount: true,
  requiredData: BILLER_REQUIRED_DATA.BILL_REFERENCE as number,
  extProductID: 1,
}
const withLeast = { ...product, amount: 50 }
const topUp = { ...product, amount: 85, allowUserAmount: false, requiredData: BILLER_REQUIRED_DATA.MOBILE }

const bill = { ...noBillValues, amount: '60.25', billNumber: '0041A', confirmBillNumber: '0041A' }
const call = { ...noBillValues, phoneNumber: '8185550101', confirmPhoneNumber: '8185550101' }

const suffixes = (checked: ReturnType<typeof validateMexicanBill> | ReturnType<typeof validateUSBill>) =>
  checked.error?.details.map(messageIdSuffix) ?? []

test.each<[what: string, offer: typeof product | undefined, values: BillValues, errors: string[]]>([
  ['a bill', product, bill, []],
  ['the lowest amount', withLeast, { ...bill, amount: '50.00' }, []],
  ['less than the lowest amount', withLeast, { ...bill, amount: '49.99' }, ['amount.number.max']],
  ['no amount', product, { ...bill, amount: '' }, ['amount.number.negative']],
  ['more than the balance', product, { ...bill, amount: '900.01' }, ['fundsUnavailable.any.invalid']],
  ['no product', undefined, bill, ['productId.any.required']],
  [
    'no bill number',
    product,
    { ...bill, billNumber: '' },
    ['billNumber.any.empty', 'confirmBillNumber.any.allowOnly'],
  ],
  [
    'a typo in the repeated bill number',
    product,
    { ...bill, confirmBillNumber: '041A' },
    ['confirmBillNumber.any.allowOnly'],
  ],
  ['a phone number instead of a bill number', product, { ...call, amount: '9.00' }, ['billNumber.any.empty']],
  ['a top-up', topUp, call, []],
  ['a bill number instead of a phone number', topUp, bill, ['phoneNumber.any.empty']],
  [
    'an incomplete phone number',
    topUp,
    { ...call, phoneNumber: '81855' },
    ['phoneNumber.string.min', 'confirmPhoneNumber.any.allowOnly'],
  ],
  [
    'a short account number',
    product,
    { ...bill, accountNumber: '012', confirmAccountNumber: '012' },
    ['accountNumber.string.min'],
  ],
  [
    'an account number that was not repeated',
    product,
    { ...bill, accountNumber: '0123' },
    ['confirmAccountNumber.any.allowOnly'],
  ],
])('checking a payment in Mexico: %s', (_what, offer, values, errors) => {
  expect(suffixes(validateMexicanBill(values, offer, user))).toEqual(errors)
})

test('the product decides the amount and the field in which the number is sent', () => {
  const values = { ...call, amount: '1.00', billNumber: 'of another one' }
  expect(validateMexicanBill(values, topUp, user).value).toMatchObject({
    amount: -85,
    billNumber: '8185550101',
    confirmBillNumber: '8185550101',
    phoneNumber: '8185550101',
  })
  expect(validateMexicanBill(bill, product, user).value).toMatchObject({
    amount: -60.25,
    billNumber: '0041A',
    phoneNumber: '',
  })
})

test.each([
  ['2500.00', []],
  ['2500.01', ['amount.number.min']],
  ['0.00', ['amount.number.negative']],
])('checking a payment of %s dollars in the United States', (amount, errors) => {
  const vendor = { billerID: '0027401', billerName: 'Juniper', billerType: 2, accountNo: '4', state: 'TX' }
  expect(suffixes(validateUSBill({ ...noBillValues, amount }, vendor, 7))).toEqual(errors)
})
