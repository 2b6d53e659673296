import { oneKeyError } from '../../../../contract/ValidatedError'
import { amountSchema, positiveIntegerSchema } from '../../../ui/forms/fieldSchemas'
import { type Checked, schemaValidator as j } from '../../../ui/forms/schemaValidator'
import { joinErrors } from '../../../ui/forms/validationErrors'
import type { ConvertRequest } from './convertCalls'

const convertSchema = j.object<ConvertRequest>({
  accountID: positiveIntegerSchema,
  amount: amountSchema.positive().required(),
  fromCurrencyCode: j.string().required(),
  toCurrencyCode: j.string().required(),
  userId: positiveIntegerSchema.required(),
})

/** Checks a conversion against the available balance. Pass 0 as `amount` if nothing is typed. */
export const validateConvert = (conversion: ConvertRequest, available: number): Checked<ConvertRequest> => {
  const { amount, fromCurrencyCode, toCurrencyCode } = conversion
  const checked = j.validate<ConvertRequest>(conversion, convertSchema)
  const error = joinErrors(
    checked.error,
    fromCurrencyCode === toCurrencyCode ? oneKeyError('duplicateCurrencies', 'any.allowOnly') : null,
    available < amount ? oneKeyError('fundsUnavailable') : null,
  )
  return error ? { error } : checked
}
