import { expect, test } from 'vitest'
import { PARTNER_TYPE, TRANS_STATE, TRANS_SUB_TYPE } from '../contract/enumerations.ts'
import { sumOf } from './records/Ledger.ts'
import type { WesternUnionTransfer } from './seed/westernUnionTransfers.ts'
import { refusalOf, startTestHost } from './startTestHost.ts'

const { lastMessage, parts, signedIn } = startTestHost()

const mtcn = '0555010199'
const partner = PARTNER_TYPE.WESTERN_UNION_OBRIN

/** Signs in the demo user, for whom a transfer waits. */
const start = async (sent: Partial<WesternUnionTransfer> = {}) => {
  const client = await signedIn()
  const { accountID, userID } = client
  const { ledger, users, westernUnionTransfers } = parts().records
  const receiver = users.get(userID)?.name ?? ['', '', '']
  const transfer = { mtcn, cents: 2500_50, receiver, ...sent }
  westernUnionTransfers.set(mtcn, transfer)
  const order = {
    accountID,
    amount: transfer.cents / 100,
    currencyCode: 'PHP',
    mtcn,
    partner,
    relationshipToSender: 'Family',
    subType: TRANS_SUB_TYPE.WU_OBRIN_DEPOSIT,
  }
  const send = async (method: string, path: string, body: object) =>
    (await client.send(method, `/server/${path}`, { body })).body
  return {
    client,
    balance: () => ledger.centsOf(accountID, 'PHP'),
    begin: (changes: object = {}) => send('POST', 'obrin-wu2/deposit', { ...order, ...changes }),
    accept: (transId: number, reason: object = {}) =>
      send('PUT', 'obrin-wu2/deposit/accept', { partner, transId, userId: userID, ...reason }),
    cancel: (transId: number) => send('PUT', 'wallet/deposit/cancel', { transId, userId: userID }),
  }
}

test('a transfer is paid out once, even if the user has begun to receive it several times', async () => {
  const { accept, balance, begin, cancel } = await start()
  const [called, taken, late] = [await begin(), await begin(), await begin()]
  await cancel(called.transaction.transID)
  expect(balance()).toBe(0)
  const { balances, transaction } = await accept(taken.transaction.transID)
  expect(transaction).toMatchObject({ amount: 2500.5, transStateID: TRANS_STATE.COMPLETE })
  expect(balances).toContainEqual(expect.objectContaining({ currencyCode: 'PHP', available: 2500.5 }))
  expect(refusalOf(await accept(taken.transaction.transID))).toBe('transactionAlreadyComplete')
  expect(refusalOf(await accept(late.transaction.transID))).toBe('transactionAlreadyCanceled')
  expect(refusalOf(await begin())).toBe('noSuchTransactionFoundForMtcn')
  expect(balance()).toBe(2500_50)
  const { ledger } = parts().records
  const holdings = ledger
    .holders()
    .map((holder) => ({ currencyCode: 'PHP', cents: ledger.centsOf(holder, 'PHP') }))
  expect(sumOf(holdings, 'PHP')).toBe(0)
})

test.each([
  [{}, { mtcn: '0555010198' }, 'noSuchTransactionFoundForMtcn'],
  [{ receiver: ['Luis', '', 'Morales'] }, {}, 'receiverNameMismatch'],
  [{ refusal: 'mtcnHold' }, {}, 'mtcnHold'],
  [{}, { amount: 2500.49 }, 'thirdPartyAmountMismatch'],
  [{}, { relationshipToSender: 'Neighbour' }, 'relationshipToSender'],
  [{}, { transactionReason: 'Fun' }, 'transactionReason'],
  [{}, { myWUNumber: '123' }, 'myWUNumber'],
  [{ cents: 5000_00 }, {}, 'transactionReason'],
  [{ cents: 4999_99 }, {}, null],
  [{ receiver: ['ANA', '', 'MORALES'] }, {}, null],
] as const)('receiving the transfer %j with %j returns the error %s', async (sent, changes, key) => {
  const { begin } = await start(sent)
  expect(refusalOf(await begin(changes))).toBe(key)
})

test('a reason can be required at once or at the confirmation, and is stored', async () => {
  const transactionReason = 'Gift'
  const first = await start({ needsReason: 'at once' })
  expect(refusalOf(await first.begin())).toBe('needsTransactionReason')
  expect(refusalOf(await first.begin({ transactionReason }))).toBeNull()

  const { accept, begin } = await start({ needsReason: 'at the confirmation' })
  const { transID } = (await begin()).transaction
  expect(refusalOf(await accept(transID))).toBe('needsTransactionReason')
  const { transaction } = await accept(transID, { transactionReason })
  expect(JSON.parse(transaction.partnerReference)).toMatchObject({ transactionReason })
})

test('receiving 5,000 pesos or more needs a verified code', async () => {
  const { accept, balance, begin, client } = await start({ cents: 5000_00 })
  const { transID } = (await begin({ transactionReason: 'Gift' })).transaction
  expect(refusalOf(await accept(transID))).toBe('highRiskUser')
  const purpose = { key: 'high-risk-transaction', userID: client.userID }
  await client.run('SendUserAuthenticationCode', purpose)
  const [code] = /\d{4,}/.exec(lastMessage()) ?? []
  await client.run('VerifyUserAuthenticationCode', { ...purpose, code })
  expect(refusalOf(await accept(transID))).toBeNull()
  expect(balance()).toBe(5000_00)
})
