import { expect, test } from 'vitest'
import type { BillPayProduct } from '../../../contract/billPay'
import { TRANS_STATE, TRANS_TYPE } from '../../../contract/enumerations'
import { exampleTransaction } from '../accounts/transactions/exampleTransaction'
import { isFound, mexicanCompanies, paidLately, readCatalogue } from './billerLists'

const productOf = (productID: number, changes: Partial<BillPayProduct> = {}): BillPayProduct => ({
  productID,
  serviceID: 1,
  service: 'Luz del Valle',
  product: `Product ${productID}`,
  amount: productID,
  allowUserAmount: false,
  requiredData: 2,
  extProductID: productID,
  ...changes,
})

test.each([
  { names: ['Recibo de luz'], detail: 'Recibo de luz' },
  { names: ['1234567890', '1234567890', 'never told'], detail: '1234567890, 1234567890' },
  { names: ['123456789012345', '123456789012345'], detail: '123456789012345, 123456789012345' },
  { names: ['123456789012345', '1234567890123456'], detail: '123456789012345, 1234567890123...' },
  { names: ['Internet', 'RECARGA de cien pesos que dura un año entero'], detail: 'Airtime' },
  { names: ['Internet', 'Televisión', 'Recarga'], detail: 'Internet, Televisión' },
])('a company that sells $names is described as $detail', ({ detail, names }) => {
  // The host sends the products in any order. The text names the cheapest ones.
  const products = names.map((product, index) => productOf(index, { product })).toReversed()
  expect(mexicanCompanies(products, 'Airtime')).toEqual([{ serviceID: 1, service: 'Luz del Valle', detail }])
})

test('companies are sorted by name, ignoring case and accents', () => {
  const names = ['Óptima', 'Ola', 'agua', 'Zeta', 'Oye']
  const products = names.map((service, serviceID) => productOf(serviceID, { service, serviceID }))
  expect(
    mexicanCompanies(products, '')
      .map(({ service }) => service)
      .join(),
  ).toBe('agua,Ola,Óptima,Oye,Zeta')
})

test.each([
  { service: 'Móvil Pitaya', search: 'MOVIL', found: true },
  { service: 'Móvil Pitaya', search: 'l p', found: true },
  { service: 'Móvil Pitaya', search: ' móvil', found: false },
])('"$search" finds $service: $found', ({ found, search, service }) => {
  expect(isFound(service, search)).toBe(found)
})

test('the last ten payments in Mexico are offered, each product once', () => {
  const paid = (transID: number, productID: number, changes = {}) =>
    exampleTransaction({
      transID,
      transTypeID: TRANS_TYPE.BILL_PAY,
      currencyCode: 'MXN',
      partnerReference: `{&quot;productID&quot;:${productID},&quot;data&quot;:&quot;0${transID}&quot;}`,
      ...changes,
    })
  const transactions = [
    paid(1, 5, { transStateID: TRANS_STATE.PENDING }),
    paid(2, 5, { currencyCode: 'USD' }),
    paid(3, 5, { transTypeID: TRANS_TYPE.TRANSFER }),
    paid(4, 5),
    paid(5, 6),
    paid(6, 5),
    // Products that are no longer sold.
    paid(7, 98),
    paid(8, 99),
    paid(9, 0, { partnerReference: 'no JSON' }),
    ...[10, 11, 12, 13].map((transID) => paid(transID, 5)),
    paid(14, 7),
  ]
  const products = [5, 6, 7].map((id) => productOf(id))
  expect(paidLately(transactions, products).map(({ data, product }) => [data, product?.productID])).toEqual([
    ['04', 5],
    ['05', 6],
    ['07', undefined],
  ])
})

test('amounts and ids that arrive as strings become numbers', () => {
  const product = { ...productOf(7), amount: '120.5', productID: '7', requiredData: '2' }
  const catalogue = JSON.parse(JSON.stringify({ MXproducts: [product] }))
  expect(readCatalogue(catalogue)).toEqual({ MXproducts: [productOf(7, { amount: 120.5 })], USProducts: [] })
})
