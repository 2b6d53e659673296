/*
 * Checks the data of a transfer against a schema and returns the validator's result. The
 * recipient's handle is first copied into the email or the phone field, so that it is also checked
 * by the rules for its kind.
 */
import { TRANS_SUB_TYPE } from '../../../../contract/enumerations'
import { longestNote } from '../../../../contract/inputLimits'
import {
  amountSchema,
  emailSchema,
  phoneCharactersSchema,
  positiveIntegerSchema,
} from '../../../ui/forms/fieldSchemas'
import { schemaValidator as j } from '../../../ui/forms/schemaValidator'
import type { TransferRequest } from './transferCalls'

/**
 * The paying account and the subtype may be left out, but a subtype that is given must be the one
 * for card to card.
 */
const sendMoneySchema = j.object<TransferRequest>({
  accountID: positiveIntegerSchema,
  amount: amountSchema.positive().required(),
  currencyCode: j.string().required(),
  fromUserId: positiveIntegerSchema.required(),
  message: j.string().allow('').max(longestNote).required(),
  toUserHandle: j.string().trim().required(),
  toUserEmail: emailSchema,
  toUserPhone: phoneCharactersSchema,
  toUserId: positiveIntegerSchema.required(),
  subType: j.number().valid(TRANS_SUB_TYPE.DEBIT_TO_DEBIT_TRANSFER),
})

/** Checks a transfer before it is sent. Leave `amount` out if nothing is typed. */
export const validateSendMoney = (
  transfer: Partial<TransferRequest> & Pick<TransferRequest, 'toUserHandle'>,
) => {
  const { toUserHandle } = transfer
  // An @ decides the kind: ana@host is copied to toUserEmail, 5550100 to toUserPhone.
  const handle = toUserHandle.includes('@') ? { toUserEmail: toUserHandle } : { toUserPhone: toUserHandle }
  return j.validate<TransferRequest>({ ...transfer, ...handle }, sendMoneySchema)
}
