import { expect, test } from 'vitest'
import { CONTINUE_CASH_OUT_DESCRIPTION, PARTNER_TYPE } from '../contract/enumerations.ts'
import { refusalOf, startTestHost } from './startTestHost.ts'

const { control, lastMessage, parts, signedIn } = startTestHost()

const order = {
  amount: -1000.5,
  currencyCode: 'PHP',
  deliveryService: '000',
  partner: PARTNER_TYPE.WESTERN_UNION_OBRIN,
  receiverName1: 'Luz',
  receiverName3: 'Santos',
  subType: 18,
  transactionType: 'WMF',
}

const start = async (pesos: number) => {
  const client = await signedIn()
  const { accountID, userID } = client
  const { ledger, transactions } = parts().records
  ledger.post([
    { holder: accountID, currencyCode: 'PHP', cents: pesos * 100 },
    { holder: 'outside', currencyCode: 'PHP', cents: -pesos * 100 },
  ])
  const put = async (path: string, transId: number) =>
    (await client.send('PUT', `/server/${path}`, { body: { transId, userId: userID } })).body
  return {
    client,
    balance: () => ledger.centsOf(accountID, 'PHP'),
    begin: async (changes: object = {}) => {
      const body = { accountID, ...order, ...changes }
      return (await client.send('POST', '/server/obrin-wu2/withdraw', { body })).body
    },
    accept: (transID: number) => put('obrin-wu2/withdraw/accept', transID),
    cancel: (transID: number) => put('wallet/withdraw/cancel', transID),
    state: (transID: number) => transactions.get(transID)?.transStateID,
  }
}

test.each([
  { changes: {}, charges: 60_00, sendBack: false, after: -1060_50, state: 1 },
  { changes: { receiverMessage: 'Ingat' }, charges: 90_00, sendBack: false, after: -1090_50, state: 1 },
  { changes: { senderPromoCode: 'pamilya' }, charges: 30_00, sendBack: true, after: 0, state: 3 },
])('a transfer takes its amount and charges from the balance: %o', async ({ changes, ...row }) => {
  const { accept, balance, begin, state } = await start(2000)
  const { transaction } = await begin(changes)
  const { charges, grossTotalAmount, messageCharge, mtcn } = JSON.parse(transaction.partnerResponseMessage)
  expect(charges + messageCharge).toBe(row.charges)
  expect(grossTotalAmount).toBe(1000_50 + row.charges)
  expect(balance()).toBe(2000_00)
  expect((await accept(transaction.transID)).transaction.transStateID).toBe(2)
  expect(lastMessage()).toContain(mtcn)
  expect(refusalOf(await accept(transaction.transID))).toBe('transactionAlreadyComplete')
  expect(balance()).toBe(2000_00 - grossTotalAmount)
  await control('counters', { sendBack: row.sendBack })
  await control('counters', { sendBack: !row.sendBack })
  expect(balance()).toBe(2000_00 + row.after)
  expect(state(transaction.transID)).toBe(row.state)
})

test.each([
  { why: 'the sender chooses to', pesos: 2000, changes: { subType: 206 } },
  { why: "the balance doesn't cover the charges", pesos: 1000.5, changes: {} },
])('the sender pays at the counter if $why, and the balance stays the same', async ({ changes, pesos }) => {
  const { accept, balance, begin, cancel, state } = await start(pesos)
  const { transID } = (await begin(changes)).transaction
  const waiting = (await accept(transID)).transaction
  expect(waiting).toMatchObject({ transStateID: 5, description: CONTINUE_CASH_OUT_DESCRIPTION })
  expect(lastMessage()).toContain('pay ₱1,060.50 in cash')
  await control('counters')
  expect(state(transID)).toBe(2)
  await control('counters')
  expect(state(transID)).toBe(1)
  expect(balance()).toBe(pesos * 100)

  for (const end of [cancel, () => control('counters', { sendBack: true })]) {
    const another = (await begin(changes)).transaction.transID
    await accept(another)
    await end(another)
    expect([4, 6]).toContain(state(another))
    expect(balance()).toBe(pesos * 100)
  }
  expect(lastMessage()).toContain('the transfer is cancelled')
})

test('an expired quote moves no money', async () => {
  const { accept, balance, begin } = await start(2000)
  const { transID } = (await begin()).transaction
  await control('expire')
  expect((await accept(transID)).transaction.transStateID).toBe(4)
  expect(balance()).toBe(2000_00)
})

test('a transfer of 5,000 pesos or more, charges included, needs a verified code', async () => {
  const { accept, begin, client } = await start(20_000)
  const small = (await begin({ amount: -4889.99 })).transaction.transID
  const large = (await begin({ amount: -4890 })).transaction.transID
  expect((await accept(small)).transaction.transStateID).toBe(2)
  expect(refusalOf(await accept(large))).toBe('highRiskUser')
  const key = 'high-risk-transaction'
  await client.run('SendUserAuthenticationCode', { key, userID: client.userID })
  const code = /\d{6}/.exec(lastMessage())?.[0]
  await client.run('VerifyUserAuthenticationCode', { code, key, userID: client.userID })
  expect((await accept(large)).transaction.transStateID).toBe(2)
})

test.each([
  [{ relationshipToSender: 'Purchaser/Seller' }, 'needsTransactionReason'],
  [{ amount: -5000, relationshipToSender: 'Family' }, 'needsTransactionReason'],
  [{ amount: -5000 }, 'relationshipToSender'],
  [{ relationshipToSender: 'Neighbour' }, 'relationshipToSender'],
  [{ senderPromoCode: 'FREE' }, 'invalidPromoCode'],
  [{ myWUNumber: '123456789' }, 'myWUNumber'],
  [{ address: { regionCode: 'BTN' } }, 'unavailableFeature'],
  [{ receiverName1: 'Lu2' }, 'invalidPayeeFirstName'],
  [{ receiverName3: '' }, 'receiverName3'],
  [
    { amount: -100_000.01, relationshipToSender: 'Family', transactionReason: 'Gift' },
    'transactionExceedThreshold',
  ],
  [{ currencyCode: 'USD' }, 'invalidCurrency'],
  [{ partner: PARTNER_TYPE.INPAMEX }, 'partner'],
])('an order with %o is refused: %s', async (changes, key) => {
  expect(refusalOf(await (await start(2000)).begin(changes))).toBe(key)
})
