/*
 * Builds and checks the two orders for BTS, one that creates a withdrawal and one that confirms
 * it. The second order is the first plus the numbers of the transaction, and its schema extends
 * the first schema in the same way. A field changed in `btsSalvOrderOf` therefore affects both
 * orders and has to fit `btsSalvOrderSchema`.
 */
import { PARTNER_TYPE } from '../../../../../contract/enumerations'
import type { AccountTransaction, User } from '../../../../../contract/records'
import { schemaValidator as j } from '../../../../ui/forms/schemaValidator'

type Role = 'sender' | 'recipient'

/**
 * The role becomes the prefix of the keys. For 'sender', a `line1` of '12 Elm Street' with an
 * empty `line2` gives `senderAddress: '12 Elm Street'`; `trim` removes the space that the empty
 * line leaves.
 */
const personOf = (role: Role, { address, name }: Pick<User, 'address' | 'name'>) => ({
  address: {
    [`${role}Address`]: `${address.line1} ${address.line2}`.trim(),
    [`${role}City`]: address.locality,
    [`${role}Country`]: address.countryCode,
    [`${role}State`]: address.region,
    [`${role}ZipCode`]: address.postcode,
  },
  [`${role}FirstName`]: name[0],
  [`${role}MiddleName`]: name[1],
  [`${role}LastName`]: name[2],
  [`${role}MothersMaidenName`]: '',
})

/** The user withdraws money in Mexico. For BTS, the same person sends it from the United States and receives it. */
export const btsSalvOrderOf = (user: Pick<User, 'address' | 'name'>) => ({
  destinationCountry: 'MEX',
  destinationCurrency: 'MXP',
  originCountry: 'USA',
  originCurrency: 'USD',
  fees: 0,
  orderStatus: 'O',
  serviceCode: 'MTR',
  wholesaleExchangeRate: 0,
  recipient: personOf('recipient', user),
  sender: personOf('sender', user),
})

/**
 * The transaction has the place as text, while the schema describes a number: '2004' becomes 2004.
 */
export const btsSaleOrderOf = (
  { partnerReference, transID, userID }: AccountTransaction,
  user: Pick<User, 'address' | 'name'>,
) => ({
  ...btsSalvOrderOf(user),
  partner: PARTNER_TYPE.BTS,
  partnerReference: Number(partnerReference),
  transId: transID,
  userId: userID,
})

/**
 * A required string must not be empty either, which is why `optional` allows the empty string
 * explicitly.
 */
const text = j.string().required()
const code = text.max(3)
const optional = j.string().allow('')

/**
 * `address` sets how strict the street, city and postcode are: the sender needs them, the
 * recipient may leave them empty. Country and state are needed for both, and the state has at most
 * three characters.
 */
const personSchema = (role: Role, address: typeof text) =>
  j
    .object({
      address: j
        .object({
          [`${role}Address`]: address,
          [`${role}City`]: address,
          [`${role}Country`]: text,
          [`${role}State`]: code,
          [`${role}ZipCode`]: address,
        })
        .required(),
      [`${role}FirstName`]: text,
      [`${role}MiddleName`]: optional,
      [`${role}LastName`]: text,
      [`${role}MothersMaidenName`]: optional,
    })
    .required()

const btsSalvOrderSchema = j
  .object({
    destinationCountry: text,
    destinationCurrency: code,
    originCountry: text,
    originCurrency: code,
    fees: j.number().required(),
    orderStatus: text.valid('O', 'V'),
    serviceCode: code,
    wholesaleExchangeRate: j.number().required(),
    recipient: personSchema('recipient', optional),
    sender: personSchema('sender', text),
  })
  .unknown()

/**
 * `keys` adds to the first schema, so its rules still hold. A positive `transId` means that the
 * withdrawal must have been created before it can be confirmed.
 */
const btsSaleOrderSchema = btsSalvOrderSchema.keys({
  partnerReference: j.number().required(),
  transId: j.number().positive().required(),
  userId: j.number().required(),
})

/** Checks the order that creates a withdrawal. */
export const validateBtsSalvOrder = (order: object) => j.validate<object>(order, btsSalvOrderSchema)

/** Checks the order that confirms a withdrawal. */
export const validateBtsSaleOrder = (order: object) => j.validate<object>(order, btsSaleOrderSchema)
