import { longestNote } from '../../../../contract/inputLimits'
import { amountSchema, positiveIntegerSchema } from '../../../ui/forms/fieldSchemas'
import { schemaValidator as j } from '../../../ui/forms/schemaValidator'
import type { MoneyRequest } from './requestMoneyCalls'

const requestMoneySchema = j.object<MoneyRequest>({
  accountID: positiveIntegerSchema,
  amount: amountSchema.positive().required(),
  currencyCode: j.string().required(),
  fromUserHandle: j.string().trim().required(),
  fromUserId: positiveIntegerSchema.required(),
  message: j.string().allow('').max(longestNote).required(),
  toUserId: positiveIntegerSchema.required(),
})

/** Checks a request before it is sent. Leave `amount` out if nothing is typed. */
export const validateRequestMoney = (request: Partial<MoneyRequest>) =>
  j.validate<MoneyRequest>(request, requestMoneySchema)

const rejectionSchema = j.object<{ readonly rejectionMessage?: string }>({
  rejectionMessage: j.string().trim().empty('').max(longestNote),
})

export const validateRejection = (rejectionMessage: string) =>
  j.validate<{ readonly rejectionMessage?: string }>({ rejectionMessage }, rejectionSchema)
