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
const ana = { name: ['Ana', '', 'Reyes'], address }
const order = btsSalvOrderOf(ana)

test.each([
  ['as it is made', order, undefined],
  ['with the status V', { ...order, orderStatus: 'V' }, undefined],
  ['with an unknown status', { ...order, orderStatus: 'X' }, 'orderStatus'],
  ['in a currency of four letters', { ...order, destinationCurrency: 'PESO' }, 'destinationCurrency'],
  [
    'from nowhere',
    btsSalvOrderOf({ ...ana, address: { ...address, locality: '' } }),
    'sender.address.senderCity',
  ],
])('BTS takes an order %s, or says what is wrong', (_, value, path) => {
  expect(validateBtsSalvOrder(value).error?.details.map((details) => details.path.join('.'))).toEqual(
    path && [path],
  )
})

test('a confirmed order names the place', () => {
  const transaction = exampleTransaction({ partnerReference: '2004' })
  expect(validateBtsSaleOrder(btsSaleOrderOf(transaction, ana)).value).toMatchObject({
    partnerReference: 2004,
    recipient: { address: { recipientAddress: '12 Elm Street' }, recipientMiddleName: '' },
  })
  expect(validateBtsSaleOrder(order).error).not.toBeNull()
})
