/*
 * Builds the request for a deposit or withdrawal from the form's strings and the active account.
 * The schema checks the shape of the request, and two further rules cover the balance and the
 * account type. All errors are joined, so the user sees them together, and the request is returned
 * only if there are none.
 */
import { PARTNER_TYPE, SUB_ACCOUNT_TYPE } from '../../../../contract/enumerations'
import type { User } from '../../../../contract/records'
import { oneKeyError } from '../../../../contract/ValidatedError'
import { amountSchema, positiveIntegerSchema } from '../../../ui/forms/fieldSchemas'
import { type Checked, schemaValidator as j } from '../../../ui/forms/schemaValidator'
import { joinErrors } from '../../../ui/forms/validationErrors'
import { availableIn } from '../../accounts/balances/AvailableBalance'
import type { CashValues } from './CashInput'
import type { CashRequest } from './cashCalls'
import type { CashDirection } from './cashMethods'

const cashSchema = j.object<CashRequest>({
  accountID: positiveIntegerSchema.required(),
  accountType: positiveIntegerSchema.required(),
  amount: amountSchema.positive().required(),
  currencyCode: j.string().required(),
  appId: positiveIntegerSchema,
  partner: positiveIntegerSchema,
  partnerReference: positiveIntegerSchema,
  subType: positiveIntegerSchema.required(),
  userId: positiveIntegerSchema.required(),
})

/** Checks the user's choice against the active account, and returns the request. */
export const validateCash = (
  direction: CashDirection,
  { amount, partner, partnerReference, subType }: CashValues,
  currencyCode: string,
  { activeAccount, appID: appId, id: userId }: User,
): Checked<CashRequest> => {
  const { accountID, accountTypeID: accountType } = activeAccount
  // Empty choices are left out instead of being converted. `Number('')` is 0, so an empty amount
  // would be reported as not positive instead of missing. `appId` is sent only together with a
  // partner.
  const checked = j.validate<CashRequest>(
    {
      accountID,
      accountType,
      currencyCode,
      subType,
      userId,
      ...(amount !== '' && { amount: Number(amount) }),
      ...(partner !== null && { appId, partner }),
      ...(partnerReference !== null && { partnerReference }),
    },
    cashSchema,
  )
  // If the balance is too low for Western Union, the user can pay in cash at a counter.
  const isFromBalance = direction === 'withdraw' && partner !== PARTNER_TYPE.WESTERN_UNION_OBRIN
  // Withdrawing the whole balance is allowed: with 100 available, 100 passes and 100.01 is short.
  // An amount that isn't a number gives NaN, which makes the comparison false, so only the schema
  // reports it.
  const isShort = isFromBalance && availableIn(activeAccount, currencyCode) < Number(amount)
  const error = joinErrors(
    checked.error,
    isShort ? oneKeyError('fundsUnavailable') : null,
    accountType === SUB_ACCOUNT_TYPE.DEBIT_CARD ? oneKeyError('invalidAccountType') : null,
  )
  return error ? { error } : checked
}
