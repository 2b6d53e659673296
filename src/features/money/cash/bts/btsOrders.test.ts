/*
 * Runs both BTS schemas on orders that come from the builder functions, some with one value
 * changed. This way the tests also notice when a builder and its schema drift apart.
 */
import { expect, test } from 'vitest'
import { exampleTransaction } from '../../../accounts/transactions/exampleTransaction'
import { btsSaleOrderOf, btsSalvOrderOf, validateBtsSaleOrder, validateBtsSalvOrder } from './btsOrders'

const address = {
  __typename: 'UserAddress' as const,
  countryCode: 'US',
  line1: '12 Elm Street',
  line2: '',
  locality: 'Austin',
  postcode: '78701',
  region: 'TX',
}
/**
 * The middle name and `line2` are empty, so the valid cases also show that an order may lack both.
 */
const ana = { name: ['Ana', '', 'Reyes'], address }
const order = btsSalvOrderOf(ana)

test.each([
  ['as the client creates it', order, undefined],
  ['with the status V', { ...order, orderStatus: 'V' }, undefined],
  ['with an unknown status', { ...order, orderStatus: 'X' }, 'orderStatus'],
  ['with a currency of four letters', { ...order, destinationCurrency: 'PESO' }, 'destinationCurrency'],
  [
    "without the sender's city",
    btsSalvOrderOf({ ...ana, address: { ...address, locality: '' } }),
    'sender.address.senderCity',
  ],
])('checking an order %s', (_, value, path) => {
  // A valid order has no error, so the optional chain gives undefined, and so does `path &&
  // [path]`. Otherwise the list must hold exactly the one path.
  expect(validateBtsSalvOrder(value).error?.details.map((details) => details.path.join('.'))).toEqual(
    path && [path],
  )
})

test('the order that confirms a withdrawal contains the number of the pickup place', () => {
  const transaction = exampleTransaction({ partnerReference: '2004' })
  expect(validateBtsSaleOrder(btsSaleOrderOf(transaction, ana)).value).toMatchObject({
    partnerReference: 2004,
    recipient: { address: { recipientAddress: '12 Elm Street' }, recipientMiddleName: '' },
  })
  // The order that creates a withdrawal has no `partnerReference`, `transId` or `userId`, so it
  // can't pass as a confirmation.
  expect(validateBtsSaleOrder(order).error).not.toBeNull()
})
