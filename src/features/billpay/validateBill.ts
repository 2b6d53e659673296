import {
  BILLER_REQUIRED_DATA,
  BILLER_TYPE,
  type BillPayProduct,
  type USVendor,
} from '../../../contract/billPay'
import type { User } from '../../../contract/records'
import { oneKeyError } from '../../../contract/ValidatedError'
import { amountSchema, numericStringSchema, positiveIntegerSchema } from '../../ui/forms/fieldSchemas'
import { type Checked, schemaValidator as j } from '../../ui/forms/schemaValidator'
import { joinErrors } from '../../ui/forms/validationErrors'
import { availableIn } from '../accounts/balances/AvailableBalance'
import type { BillValues } from './BillInput'
import type { MexicanBillRequest, USBillRequest } from './billPayCalls'

const same = (field: string) => j.any().valid(j.ref(field))

const mexicanBillSchema = ({ amount, requiredData }: BillPayProduct) =>
  j
    .object({
      // If the amount has two errors, the last one is shown. The minimum is the more helpful one.
      amount: amountSchema.negative().max(-amount),
      accountNumber: j.string().allow('').min(4).max(30),
      confirmAccountNumber: same('accountNumber'),
      ...(requiredData === BILLER_REQUIRED_DATA.MOBILE
        ? { phoneNumber: j.string().min(6), confirmPhoneNumber: same('phoneNumber') }
        : { billNumber: j.string().alphanum().max(50), confirmBillNumber: same('billNumber') }),
    })
    .unknown()

/** Checks a payment to a Mexican company. The product decides which fields must be filled in. */
export const validateMexicanBill = (
  { accountNumber, amount, confirmAccountNumber, ...values }: BillValues,
  product: BillPayProduct | undefined,
  { activeAccount, id: userId }: User,
): Checked<MexicanBillRequest> => {
  if (!product) return { error: oneKeyError('productId', 'any.required') }
  const isMobile = product.requiredData === BILLER_REQUIRED_DATA.MOBILE
  const phoneNumber = isMobile ? values.phoneNumber : ''
  const confirmPhoneNumber = isMobile ? values.confirmPhoneNumber : ''
  const price = product.allowUserAmount ? Number(amount) : product.amount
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
      productId: product.productID,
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
