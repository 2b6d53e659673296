import { westernUnionLargeAmount, westernUnionOptions } from '../../../contract/westernUnionOptions'
import type { CashValues } from '../../money/cash/CashInput'
import { nonEmptyStringSchema, numericStringSchema } from '../../ui/forms/fieldSchemas'
import { schemaValidator as j } from '../../ui/forms/schemaValidator'

/** People copy it as their receipt or a message shows it: "MTCN: 012-345-6789". Its zeros count. */
const mtcnSchema = numericStringSchema
  .replace(/[\s\p{Punctuation}\p{Format}]/gu, '')
  .replace(/^MTCN/i, '')
  .max(10)

/** Checks what names a Western Union transfer to the user, and makes that part of the request. */
export const validateTransfer = (values: CashValues) => {
  const { amount, mtcn, myWUNumber, needsTransactionReason, relationshipToSender, transactionReason } = values
  const needsReason = needsTransactionReason || Number(amount) >= westernUnionLargeAmount
  const reasonSchema = j.string().valid(...westernUnionOptions.transactionReason)
  return j.validate<object>(
    {
      mtcn: mtcn || undefined,
      myWUNumber,
      relationshipToSender: relationshipToSender || undefined,
      transactionReason: transactionReason || undefined,
    },
    j.object({
      mtcn: mtcnSchema.required(),
      myWUNumber: nonEmptyStringSchema.max(30).allow(''),
      relationshipToSender: j
        .string()
        .valid(...westernUnionOptions.relationship)
        .required(),
      transactionReason: needsReason ? reasonSchema.required() : reasonSchema,
    }),
  )
}
