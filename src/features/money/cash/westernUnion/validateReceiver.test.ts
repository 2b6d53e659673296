/*
 * Checks `validateReceiver` from both sides: which error keys a change to a valid withdrawal
 * causes, and what the resulting request contains. Each case starts from the same valid input and
 * replaces only the fields it is about.
 */
import { expect, test } from 'vitest'
import { messageIdSuffix } from '../../../../ui/forms/validationErrors'
import { noCashValues } from '../CashInput'
import { validateReceiver } from './validateReceiver'

/**
 * The amount is one cent below the limit for large amounts, so neither a relationship nor a reason
 * is needed until a case asks for it.
 */
const cashOut = { ...noCashValues, amount: '4999.99', receiverName1: 'Luz', receiverName3: 'Santos' }
/**
 * Replaces the whole Philippine address. Fields that aren't given stay empty, which is valid.
 */
const addressWith = (changes: object) => ({
  addressByCountry: {
    PH: { line1: '', line2: '', locality: '', postcode: '', regionCode: '', ...changes },
  },
})

// Lengths are tested on both sides of the limit where it matters: a message of 69 characters
// passes and one of 70 fails.
test.each([
  [{}, []],
  [{ receiverName1: ' ' }, ['receiverName1.any.empty']],
  [{ receiverName3: '' }, ['receiverName3.any.empty']],
  [{ receiverName2: 'x'.repeat(81) }, ['receiverName2.string.max']],
  [{ receiverMessage: 'x'.repeat(69) }, []],
  [{ receiverMessage: 'x'.repeat(70) }, ['receiverMessage.string.max']],
  [{ myWUNumber: '5'.repeat(31) }, ['myWUNumber.string.max']],
  [{ amount: '5000.00' }, ['relationshipToSender.any.required', 'transactionReason.any.required']],
  [{ amount: '5000.00', relationshipToSender: 'Friend', transactionReason: 'Gift' }, []],
  [{ needsTransactionReason: true }, ['transactionReason.any.required']],
  [addressWith({}), []],
  [
    addressWith({ postcode: '110', regionCode: 'XX' }),
    ['address.postcode.string.regex.base', 'address.regionCode.any.allowOnly'],
  ],
])('a withdrawal with %j has the errors %j', (changes, expected) => {
  // Valid input has no error, so the list falls back to an empty one.
  const details = validateReceiver({ ...cashOut, ...changes }).error?.details ?? []
  expect(details.map(messageIdSuffix)).toEqual(expected)
})

test('the request contains the Philippine address and the type for a payment at the counter', () => {
  // The address for `US` must not reach the request, although it is filled in.
  const { value } = validateReceiver({
    ...cashOut,
    addressByCountry: {
      ...addressWith({ locality: 'Cebu City' }).addressByCountry,
      US: { line1: '1', line2: '', locality: '', postcode: '', regionCode: '' },
    },
    myWUNumber: '555 010-142',
    paysAtCounter: true,
  })
  expect(value).toMatchObject({
    address: { countryCode: 'PH', line1: '', locality: 'Cebu City' },
    myWUNumber: '555010142',
    relationshipToSender: '',
    subType: 206,
    transactionType: 'WMF',
  })
  // `toMatchObject` ignores extra keys, so the absence of an empty reason needs its own check.
  expect(value).not.toHaveProperty('transactionReason')
})
