/*
 * Turns the cash form's values into the payout details for Western Union and validates them. A
 * fixed schema covers the fields whose rules don't change. The relationship and the reason are
 * added for each call, because the amount and an earlier refusal decide whether they are required.
 */
import type { ObjectSchema } from 'joi'
import { TRANS_SUB_TYPE } from '../../../../../contract/enumerations'
import { westernUnionLargeAmount, westernUnionOptions } from '../../../../../contract/westernUnionOptions'
import { addressSchemasByCountry } from '../../../../ui/addresses/addressSchemas'
import { copiedNumberSchema } from '../../../../ui/forms/fieldSchemas'
import { schemaValidator as j } from '../../../../ui/forms/schemaValidator'
import type { CashValues } from '../CashInput'

/**
 * Trimming comes first, so spaces at the ends don't count towards the limit. Joi rejects empty
 * strings unless they are allowed explicitly.
 */
const text = (longest: number) => j.string().trim().max(longest).allow('')
/**
 * A name of spaces only is trimmed to an empty string and then refused.
 */
const name = j.string().trim().max(80).required()

const philippineAddress = addressSchemasByCountry.PH as ObjectSchema
const addressFields = ['line1', 'line2', 'locality', 'postcode', 'regionCode']

/**
 * The address as a whole is voluntary, so its fields may be empty. A field that is filled in keeps
 * its country's rules: the postcode `110` is still refused.
 */
const schema = j.object({
  address: philippineAddress.fork(addressFields, (field) => field.optional().allow('')),
  deliveryService: j.string().required(),
  enrollInMyWU: j.boolean(),
  myWUNumber: copiedNumberSchema.max(30).allow(''),
  receiverMessage: text(69),
  receiverName1: name,
  receiverName2: text(80),
  receiverName3: name,
  senderPromoCode: j.string().trim().allow(''),
  subType: j.number().required(),
  transactionType: j.string().required(),
})

/**
 * `empty('')` makes an unselected option count as missing. It then fails `required()`, becomes the
 * default, or is left out of the result, depending on what the caller adds.
 */
const choice = (values: readonly string[]) =>
  j
    .string()
    .empty('')
    .valid(...values)
const relationship = choice(westernUnionOptions.relationship)
const reason = choice(westernUnionOptions.transactionReason)

/** Checks the details of the receiver, and returns them in the form that Western Union expects. */
export const validateReceiver = ({ addressByCountry, amount, paysAtCounter, ...values }: CashValues) => {
  // The limit itself counts as large: 5000.00 needs a relationship and a reason, 4999.99 doesn't.
  const isLarge = Number(amount) >= westernUnionLargeAmount
  // `amount` and `paysAtCounter` only steer the rules and the `subType`, and aren't part of the
  // result. `schema.keys` returns a new schema, so the shared one stays unchanged between calls.
  // For a smaller amount, an empty relationship is sent as `''`, but an empty reason is omitted.
  return j.validate<object>(
    {
      address: { countryCode: 'PH', ...addressByCountry.PH },
      deliveryService: westernUnionOptions.deliveryService['Money in Minutes'],
      enrollInMyWU: values.enrollInMyWU,
      myWUNumber: values.myWUNumber,
      receiverMessage: values.receiverMessage,
      receiverName1: values.receiverName1,
      receiverName2: values.receiverName2,
      receiverName3: values.receiverName3,
      relationshipToSender: values.relationshipToSender,
      senderPromoCode: values.senderPromoCode,
      subType: paysAtCounter
        ? TRANS_SUB_TYPE.WU_USER_TO_THIRD_PARTY_CASH_OUT
        : TRANS_SUB_TYPE.OTHER_WITHDRAWAL,
      transactionReason: values.transactionReason,
      transactionType: 'WMF',
    },
    schema.keys({
      relationshipToSender: isLarge ? relationship.required() : relationship.default(''),
      transactionReason: isLarge || values.needsTransactionReason ? reason.required() : reason,
    }),
  )
}
