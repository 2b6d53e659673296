import { expect, test } from 'vitest'
import { TRANS_STATE } from '../contract/enumerations.ts'
import type { StatementData } from '../contract/StatementData.ts'
import { statementData } from './calls/statements.ts'
import { changeState } from './money/movements.ts'
import { refusalOf, startTestHost } from './startTestHost.ts'

const { control, parts, signedIn } = startTestHost()

const day = 86_400_000
const daysAgo = (days: number) => new Date(Date.now() - days * day).toISOString()
const justBefore = (moment: string) => new Date(Date.parse(moment) - 1).toISOString()

/** Sums in hundredths by account and currency, without those that are 0. */
const sums = (entries: readonly { accountID: number; currencyCode: string; cents: number }[]) => {
  const totals: Record<string, number> = {}
  for (const { accountID, cents, currencyCode } of entries) {
    const key = `${accountID} ${currencyCode}`
    totals[key] = (totals[key] ?? 0) + cents
  }
  return Object.fromEntries(Object.entries(totals).filter(([, cents]) => cents !== 0))
}
const inCents = (units: number) => Math.round(units * 100)
const closingOf = ({ balanceHistoryEnd }: StatementData) =>
  balanceHistoryEnd.map((balance) => ({ ...balance, cents: inCents(balance.currentBal) }))
const movementsOf = ({ transactions }: StatementData) =>
  transactions.map((transaction) => ({ ...transaction, cents: inCents(transaction.amount) }))

test.each([
  ['the whole year', 400, 0],
  ['one month', 190, 160],
  ['one day', 41, 40],
])('over %s, the transactions add up to the change of each balance', (_, from, to) => {
  const { records } = parts()
  const period = { fromDate: daysAgo(from), toDate: daysAgo(to) }
  for (const user of records.users.values()) {
    const statement = statementData(records, user, period)
    const before = statementData(records, user, { ...period, toDate: justBefore(period.fromDate) })
    expect(sums([...closingOf(before), ...movementsOf(statement)])).toEqual(sums(closingOf(statement)))
  }
})

test("today's balances match the ledger, except for money that a partner has yet to pay out", () => {
  const { records } = parts()
  for (const user of records.users.values()) {
    const accounts = records.accountsOf(user.id)
    const held = accounts.flatMap(({ accountID }) =>
      ['USD', 'MXN', 'PHP'].map((currencyCode) => ({
        accountID,
        currencyCode,
        cents: records.ledger.centsOf(accountID, currencyCode),
      })),
    )
    const onItsWay = accounts
      .flatMap(({ accountID }) => records.transactions.ofAccount(accountID))
      .filter(
        ({ partnerTypeID, transStateID }) => partnerTypeID !== null && transStateID === TRANS_STATE.PENDING,
      )
      .map((transaction) => ({ ...transaction, cents: -transaction.cents }))
    const statement = statementData(records, user, { fromDate: daysAgo(1), toDate: daysAgo(0) })
    expect(sums(closingOf(statement))).toEqual(sums([...held, ...onItsWay]))
  }
})

test('a new transfer is in the statement at once, with the name of the recipient', async () => {
  const ana = await signedIn()
  await control('send-money', { from: 'ana@example.com', to: 'luis@example.com', amount: 5 })
  const statementParams = JSON.stringify({ fileFormat: 'csv', fromDate: daysAgo(0.01), toDate: daysAgo(-1) })
  const path = `/server/user/${ana.userID}/transactionStatements`
  const { body } = await ana.send('GET', path, { query: { statementParams } })
  const sent = (body as StatementData).transactions.find(({ amount }) => amount === -5)
  expect(
    (body as StatementData).partnerTransactions.find(({ transID }) => transID === sent?.partnerTransactionID),
  ).toMatchObject({ partnerName1: 'Luis', partnerName3: 'Morales' })
})

test('a cash pick-up is listed on the day when the user gets the cash, with the place', () => {
  const { records } = parts()
  const pending = [...records.users.values()].flatMap((user) =>
    records
      .accountsOf(user.id)
      .flatMap(({ accountID }) => records.transactions.ofAccount(accountID))
      .filter(({ partnerTypeID, transStateID }) => partnerTypeID && transStateID === TRANS_STATE.PENDING)
      .map((withdrawal) => ({ user, withdrawal })),
  )[0]
  if (!pending) throw new Error('Nobody waits for cash')
  const [fromDate, toDate] = [daysAgo(0.01), daysAgo(-0.01)]
  changeState(records, pending.withdrawal, TRANS_STATE.COMPLETE)
  const [line] = statementData(records, pending.user, { fromDate, toDate }).transactions
  expect(line?.description).toBe('Farmacia El Roble')
  expect(line?.sortDate).toBeGreaterThan(Date.parse(fromDate))
})

const year = { fileFormat: 'csv', fromDate: daysAgo(365), toDate: daysAgo(0) }
test.each([
  ['for another user', 'luis@example.com', JSON.stringify(year), 'userId'],
  ['without a period', 'ana@example.com', '{}', 'fileFormat'],
  ['with incomplete JSON', 'ana@example.com', '{', 'statementParams'],
  ['with an invalid date', 'ana@example.com', JSON.stringify({ ...year, toDate: 'soon' }), 'toDate'],
  [
    'that ends before it starts',
    'ana@example.com',
    JSON.stringify({ ...year, toDate: daysAgo(366) }),
    'statementParams',
  ],
])('a statement %s is refused', async (_, email, statementParams, key) => {
  const [ana, asked] = [await signedIn(), await signedIn(email)]
  const path = `/server/user/${asked.userID}/transactionStatements`
  const answer = await ana.send('GET', path, { query: { statementParams } })
  expect([answer.status, refusalOf(answer.body)]).toEqual([400, key])
})
