import { expect, test } from 'vitest'
import { PARTNER_TYPE, TRANS_SUB_TYPE, TRANS_TYPE } from '../../../../contract/enumerations'
import { exampleTransaction } from '../transactions/exampleTransaction'
import { amountOf, getTotalFee, netOf, totalOf } from './sums'

const { CARD, DEPOSIT, TRANSFER, WITHDRAWAL } = TRANS_TYPE
const westernUnion = { partnerTypeID: PARTNER_TYPE.WESTERN_UNION_OBRIN }
const charges = { partnerResponseMessage: '{"charges":"250","messageCharge":50}' }

test.each([
  {
    of: 'a transfer',
    with: { transTypeID: TRANSFER, amount: -105, fee: -5 },
    is: { amount: 10000, net: 10000, fee: 500, total: 10500 },
  },
  {
    of: 'money received',
    with: { transTypeID: TRANSFER, amount: 20.1, fee: 0 },
    is: { amount: 2010, net: 2010, fee: 0, total: 2010 },
  },
  {
    of: 'a deposit',
    with: { transTypeID: DEPOSIT, amount: 100, fee: -1.5, ...charges },
    is: { amount: 10000, net: 10000, fee: 150, total: 10150 },
  },
  {
    of: 'a deposit through Western Union',
    with: { transTypeID: DEPOSIT, amount: 100, fee: -1.5, ...westernUnion, ...charges },
    is: { amount: 10000, net: 9850, fee: 150, total: 10000 },
  },
  {
    of: 'a withdrawal',
    with: { transTypeID: WITHDRAWAL, amount: -101.5, fee: -1.5, partnerResponseMessage: 'Ready soon' },
    is: { amount: 10000, net: 10000, fee: 150, total: 10150 },
  },
  {
    of: 'a withdrawal through Western Union',
    with: { transTypeID: WITHDRAWAL, amount: -101.5, fee: -1.5, ...westernUnion, ...charges },
    is: { amount: 10000, net: 10000, fee: 450, total: 10450 },
  },
  {
    of: 'the fee for a card',
    with: {
      transTypeID: CARD,
      transSubTypeID: TRANS_SUB_TYPE.DEBIT_CARD_APPLICATION_FEE,
      amount: -25,
      fee: -25,
    },
    is: { amount: 2500, net: 0, fee: 2500, total: 2500 },
  },
  {
    of: 'amounts that are not exact as floats',
    with: { transTypeID: TRANSFER, amount: -1.15, fee: -0.07 },
    is: { amount: 108, net: 108, fee: 7, total: 115 },
  },
])('sums of $of', (example) => {
  const transaction = exampleTransaction(example.with)
  expect({
    amount: amountOf(transaction),
    net: netOf(transaction),
    fee: getTotalFee(transaction),
    total: totalOf(transaction),
  }).toEqual(example.is)
})
