import { westernUnionLargeAmount, westernUnionOptions } from '../../../../../contract/westernUnionOptions'
import { copiedNumberSchema } from '../../../../ui/forms/fieldSchemas'
import { schemaValidator as j } from '../../../../ui/forms/schemaValidator'
import type { CashValues } from '../CashInput'

/** Users copy the number from a receipt or a message, such as "MTCN: 012-345-6789". Leading zeros count. */
const mtcnSchema = copiedNumberSchema.replace(/^MTCN/i, '').pattern(/^\d+$/, 'isNumeric').max(10)

/** Checks the number and the details of a transfer, and returns them as part of the request. */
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
      myWUNumber: copiedNumberSchema.max(30).allow(''),
      relationshipToSender: j
        .string()
        .valid(...westernUnionOptions.relationship)
        .required(),
      transactionReason: needsReason ? reasonSchema.required() : reasonSchema,
    }),
  )
}
