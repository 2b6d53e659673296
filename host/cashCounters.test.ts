import { expect, test } from 'vitest'
import { PARTNER_TYPE } from '../contract/enumerations.ts'
import { sumOf } from './records/Ledger.ts'
import { places } from './seed/places.ts'
import { refusalOf, startTestHost } from './startTestHost.ts'

const { control, lastMessage, parts, signedIn } = startTestHost()

const { BTS, INPAMEX } = PARTNER_TYPE

const placeNamed = (name: string, partner: number = INPAMEX) =>
  places.find((place) => place.partnerID === partner && place.name === name)?.locationID

const btsOrder = {
  partner: BTS,
  partnerReference: placeNamed('Caja Monte Claro', BTS),
  subType: 207,
  destinationCountry: 'MEX',
  destinationCurrency: 'MXP',
  recipient: { recipientFirstName: 'Ana', recipientLastName: 'Reyes' },
  sender: { senderFirstName: 'Ana', senderLastName: 'Reyes' },
}

const ways = {
  'pick-up': {
    begin: 'POST /server/wallet/withdraw',
    accept: 'PUT /server/wallet/withdraw/accept',
    order: { amount: -200.5, subType: 18 },
  },
  'hand-in': {
    begin: 'POST /server/wallet/deposit',
    accept: 'PUT /server/wallet/deposit/accept',
    order: { amount: 200.5, subType: 201 },
  },
  'BTS pick-up': {
    begin: 'POST /server/bts/salv',
    accept: 'POST /server/bts/sale',
    order: { amount: -200.5, ...btsOrder },
  },
} as const
type Way = keyof typeof ways

const start = async () => {
  // Completes everything that was pending before, because it doesn't belong to this test.
  await control('counters')
  const client = await signedIn()
  const { accountID, userID } = client
  const send = async (call: string, body: object) => {
    const [method = '', path = ''] = call.split(' ')
    return (await client.send(method, path, { body })).body
  }
  const common = {
    accountID,
    currencyCode: 'MXN',
    partner: INPAMEX,
    partnerReference: placeNamed('Caja Monte Claro'),
  }
  const { ledger } = parts().records
  return {
    balance: () => ledger.centsOf(accountID, 'MXN'),
    begin: (way: Way, changes: object = {}) =>
      send(ways[way].begin, { ...common, ...ways[way].order, ...changes }),
    accept: (way: Way, transId: number) => send(ways[way].accept, { ...btsOrder, transId, userId: userID }),
  }
}

test.each([
  { way: 'pick-up', sendBack: false, waiting: -235_50, after: -235_50, state: 1 },
  { way: 'pick-up', sendBack: true, waiting: -235_50, after: 0, state: 3 },
  { way: 'BTS pick-up', sendBack: false, waiting: -235_50, after: -235_50, state: 1 },
  { way: 'BTS pick-up', sendBack: true, waiting: -235_50, after: 0, state: 3 },
  { way: 'hand-in', sendBack: false, waiting: 0, after: 200_50, state: 1 },
  { way: 'hand-in', sendBack: true, waiting: 0, after: 0, state: 3 },
] as const)('a $way moves the money only once (the user never came: $sendBack)', async (row) => {
  const { accept, balance, begin } = await start()
  const before = balance()
  const { transaction } = await begin(row.way)
  expect(transaction.transactionLocation.name).toBe('Caja Monte Claro')
  expect(balance()).toBe(before)
  const waiting = (await accept(row.way, transaction.transID)).transaction
  expect(waiting.transStateID).toBe(2)
  expect(lastMessage()).toContain(String(waiting.inpamexNoRemittance))
  expect(refusalOf(await accept(row.way, transaction.transID))).toBe('transactionAlreadyComplete')
  expect(balance()).toBe(before + row.waiting)
  await control('counters', { sendBack: row.sendBack })
  await control('counters', { sendBack: !row.sendBack })
  expect(balance()).toBe(before + row.after)
  const { ledger, transactions } = parts().records
  expect(transactions.get(transaction.transID)?.transStateID).toBe(row.state)
  const holdings = ledger
    .holders()
    .map((holder) => ({ currencyCode: 'MXN', cents: ledger.centsOf(holder, 'MXN') }))
  expect(sumOf(holdings, 'MXN')).toBe(0)
})

test.each([
  [{ partnerReference: undefined }, 'partnerReference'],
  [{ partnerReference: 1 }, 'invalidBranch'],
  [{ partnerReference: placeNamed('Papelería El Faro') }, 'centsNotAllowed'],
  [{ partnerReference: placeNamed('Abarrotes Don Chuy'), amount: -3000.01 }, 'overPayoutLimit'],
  [{ amount: -10_000 }, 'fundsUnavailable'],
  [{ currencyCode: 'USD' }, 'invalidCurrency'],
  [{ partner: 8 }, 'partner'],
])('a pick-up with %o is refused: %s', async (changes, key) => {
  expect(refusalOf(await (await start()).begin('pick-up', changes))).toBe(key)
})

test.each([
  { way: 'pick-up', name: 'Ferretería Nopal', failure: '', key: 'inactiveLocation' },
  { way: 'pick-up', name: 'Caja Monte Claro', failure: 'inpamexError', key: 'inpamexError' },
  { way: 'BTS pick-up', name: 'Caja Monte Claro', failure: 'unableToProcess', key: 'unableToProcess' },
] as const)('a $way that the partner refuses with $key is cancelled', async (row) => {
  const { accept, balance, begin } = await start()
  const before = balance()
  const partner = row.way === 'pick-up' ? INPAMEX : BTS
  const { transID } = (await begin(row.way, { partnerReference: placeNamed(row.name, partner) })).transaction
  if (row.failure) await control('fail-cash', { error: row.failure })
  expect(refusalOf(await accept(row.way, transID))).toBe(row.key)
  expect(refusalOf(await accept(row.way, transID))).toBe('transactionAlreadyCanceled')
  expect(balance()).toBe(before)
})
