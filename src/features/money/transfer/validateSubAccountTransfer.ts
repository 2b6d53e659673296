/*
 * Validates a transfer between two of the user's accounts. The schema checks each field by itself,
 * and three further checks compare the accounts, the balance and the currency with one another.
 * All of them run, and their errors are joined into one result.
 */
import { SUB_ACCOUNT_TYPE } from '../../../../contract/enumerations'
import type { UserAccount } from '../../../../contract/records'
import { oneKeyError } from '../../../../contract/ValidatedError'
import { amountSchema, positiveIntegerSchema } from '../../../ui/forms/fieldSchemas'
import { type Checked, schemaValidator as j } from '../../../ui/forms/schemaValidator'
import { joinErrors } from '../../../ui/forms/validationErrors'
import { availableIn } from '../../accounts/balances/AvailableBalance'
import type { SubAccountTransferRequest } from './subAccountTransferCalls'

const subAccountTransferSchema = j.object<SubAccountTransferRequest>({
  amount: amountSchema.positive().required(),
  currencyCode: j.string().required(),
  fromAccount: positiveIntegerSchema.required(),
  toAccount: positiveIntegerSchema.required(),
  userId: positiveIntegerSchema.required(),
})

/** Checks a transfer against both accounts. Leave `amount` out if nothing is typed. */
export const validateSubAccountTransfer = (
  transfer: Omit<SubAccountTransferRequest, 'amount'> & { readonly amount?: number },
  accounts: readonly UserAccount[],
): Checked<SubAccountTransferRequest> => {
  // The default of 0 serves only the comparison with the balance. The schema sees the transfer as
  // it came, so a missing amount is still an error.
  const { amount = 0, currencyCode, fromAccount, toAccount } = transfer
  // An id that is not among the accounts gives undefined, which the checks below have to accept.
  const [from, to] = [fromAccount, toAccount].map((id) => accounts.find(({ accountID }) => accountID === id))
  const checked = j.validate<SubAccountTransferRequest>(transfer, subAccountTransferSchema)
  // With 50 available, an amount of 60 gives fundsUnavailable and exactly 50 passes. A debit card
  // can receive only USD.
  const error = joinErrors(
    checked.error,
    from === to ? oneKeyError('isSameAccount') : null,
    availableIn(from, currencyCode) < amount ? oneKeyError('fundsUnavailable') : null,
    to?.accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD && currencyCode !== 'USD'
      ? oneKeyError('incompatibleCurrency')
      : null,
  )
  // The checked value is returned only if no check failed, even where the schema alone was
  // satisfied.
  return error ? { error } : checked
}
