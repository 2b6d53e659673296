import { amountSchema, positiveIntegerSchema } from '../../../ui/forms/fieldSchemas'
import { schemaValidator as j } from '../../../ui/forms/schemaValidator'
import type { VerifyRequest } from './verifyBank'

const trialAmountSchema = amountSchema.positive().required()

const walletAccountVerifySchema = j.object<VerifyRequest>({
  accountId: positiveIntegerSchema.required(),
  userId: positiveIntegerSchema.required(),
  verifyAmount1: trialAmountSchema,
  verifyAmount2: trialAmountSchema,
})

export const validateWalletAccountVerify = (request: VerifyRequest) =>
  j.validate<VerifyRequest>(request, walletAccountVerifySchema)
