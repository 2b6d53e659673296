import { BANK_ACCOUNT_TYPE } from '../../../../contract/enumerations'
import { numericStringSchema, positiveIntegerSchema } from '../../../ui/forms/fieldSchemas'
import { schemaValidator as j } from '../../../ui/forms/schemaValidator'
import type { LinkRequest } from './bankLinkCalls'

const walletAccountLinkSchema = j.object<LinkRequest>({
  accountNumber: numericStringSchema.min(4).max(17).required(),
  accountType: j.number().valid(BANK_ACCOUNT_TYPE.CHECKING, BANK_ACCOUNT_TYPE.SAVINGS).required(),
  confirmAccountNumber: j.valid(j.ref('accountNumber')),
  routingNum: numericStringSchema.length(9).required(),
  userId: positiveIntegerSchema.required(),
})

export const validateWalletAccountLink = (bank: LinkRequest) =>
  j.validate<LinkRequest>(bank, walletAccountLinkSchema)
