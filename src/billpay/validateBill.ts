import { BILLER_REQUIRED_DATA, BILLER_TYPE, type BillPayProduct, type USVendor } from '../../contract/billPay'
import type { User } from '../../contract/records'
import { oneKeyError } from '../../contract/ValidatedError'
import { availableIn } from '../accounts/balances/AvailableBalance'
import { amountSchema, numericStringSchema, positiveIntegerSchema } from '../ui/forms/fieldSchemas'
import { type Checked, schemaValidator as j } from '../ui/forms/schemaValidator'
import { joinErrors } from '../ui/forms/validationErrors'
import type { BillValues } from './BillInput'
import type { MexicanBillRequest, USBillRequest } from './billPayCalls'

const same = (field: string) => j.any().valid(j.ref(field))

const mexicanBillSchema = (product: BillPayProduct | undefined) =>
  j
    .object({
      // Of two complaints about the amount the last one shows, and the minimum says more.
      amount: amountSchema.negative().max(-(product?.amount ?? 0)),
      productId: j.number().required(),
      accountNumber: j.string().allow('').min(4).max(30),
      confirmAccountNumber: same('accountNumber'),
      ...(product?.requiredData === BILLER_REQUIRED_DATA.MOBILE
        ? { phoneNumber: j.string().min(6), confirmPhoneNumber: same('phoneNumber') }
        : { billNumber: j.string().alphanum().max(50), confirmBillNumber: same('billNumber') }),
    })
    .unknown()

/** As people in Mexico dial it: address books put the country's code in front. */
const nationalNumber = (digits: string) => digits.replace(/^(00)?521?(?=\d{10}$)/, '')

/** Checks a payment for a product of a Mexican company, which decides what has to be filled in. */
export const validateMexicanBill = (
  { accountNumber, amount, confirmAccountNumber, ...values }: BillValues,
  product: BillPayProduct | undefined,
  { activeAccount, id: userId }: User,
): Checked<MexicanBillRequest> => {
  const isMobile = product?.requiredData === BILLER_REQUIRED_DATA.MOBILE
  const phoneNumber = isMobile ? nationalNumber(values.phoneNumber) : ''
  const confirmPhoneNumber = isMobile ? nationalNumber(values.confirmPhoneNumber) : ''
  const price = Number(product && !product.allowUserAmount ? product.amount : amount)
  const checked = j.validate<MexicanBillRequest>(
    {
      accountID: activeAccount.accountID,
      accountNumber,
      amount: -price,
      billNumber: isMobile ? phoneNumber : values.billNumber,
      confirmAccountNumber,
      confirmBillNumber: isMobile ? confirmPhoneNumber : values.confirmBillNumber,
      confirmPhoneNumber,
      currencyCode: 'MXN',
      memo: '',
      phoneNumber,
      productId: product?.productID,
      userId,
    },
    mexicanBillSchema(product),
  )
  const isShort = availableIn(activeAccount, 'MXN') < price
  const error = joinErrors(checked.error, isShort ? oneKeyError('fundsUnavailable') : null)
  return error ? { error } : checked
}

const usBillSchema = j.object<USBillRequest>({
  amount: amountSchema.min(-2500).negative(),
  billerID: numericStringSchema.required(),
  billerTypeID: j.valid(...Object.values(BILLER_TYPE)).required(),
  currencyCode: j.valid('USD'),
  memo: j.string().trim().allow(''),
  userId: positiveIntegerSchema.required(),
})

export const validateUSBill = (
  { amount, memo }: BillValues,
  { billerID, billerType: billerTypeID }: USVendor,
  userId: number,
) =>
  j.validate<USBillRequest>(
    { amount: -Number(amount), billerID, billerTypeID, currencyCode: 'USD', memo, userId },
    usBillSchema,
  )
