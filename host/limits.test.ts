import { expect, test } from 'vitest'
import { TRANS_STATE, TRANS_TYPE } from '../contract/enumerations.ts'
import { cardLimits, levels } from '../contract/terms.ts'
import { limitPassedBy } from './money/limits.ts'
import { moveMoney, primaryAccountOf } from './money/movements.ts'
import { refusalOf, startTestHost } from './startTestHost.ts'

const { control, parts, signedIn } = startTestHost()

const { DEPOSIT, TRANSFER, WITHDRAWAL } = TRANS_TYPE
const { COMPLETE, INITIATED, PENDING } = TRANS_STATE
const day = 86_400_000
const newcomer = 'newcomer@example.com'

/** Signs in a user who sends money to Luis. */
const sender = async (email: string, changes: object = {}) => {
  const client = await signedIn(email)
  const luis = await signedIn('luis@example.com')
  const begin = async (amount: number) => {
    const people = { fromUserId: client.userID, toUserId: luis.userID, toUserHandle: 'luis@example.com' }
    const body = { accountID: client.accountID, amount, currencyCode: 'USD', ...people, ...changes }
    return (await client.send('POST', '/server/wallet/transfer/v2', { body })).body
  }
  const settle = async (step: 'accept' | 'cancel', transactionId: number) => {
    const body = { transactionId, userId: client.userID }
    return (await client.send('PUT', `/server/wallet/transfer/${step}`, { body })).body
  }
  return { begin, settle }
}

test('cancelled transfers do not count toward the limits, which are checked again at the confirmation', async () => {
  const { begin, settle } = await sender(newcomer)
  const [single = 0, inDay = 0] = [levels.US.single[0] / 100, levels.US.inDay[0] / 100]
  expect(refusalOf(await begin(single + 0.01))).toBe('aboveMaxAmount')
  await settle('cancel', (await begin(single)).transaction.transID)
  const [first, second] = [(await begin(single)).transaction, (await begin(single)).transaction]
  expect(refusalOf(await settle('accept', first.transID))).toBeNull()
  expect(refusalOf(await settle('accept', second.transID))).toBe('above24HourLimit')
  expect(refusalOf(await begin(inDay - single + 0.01))).toBe('above24HourLimit')
  expect(refusalOf(await begin(inDay - single))).toBeNull()
})

test('the limits of the recipient apply to transfers and to requests', async () => {
  const body = { amount: 2500.01, currencyCode: 'USD' }
  const [ana, other] = [await signedIn(), await signedIn(newcomer)]
  const toNewcomer = { toUserId: other.userID, toUserHandle: newcomer }
  const { begin } = await sender('luis@example.com', toNewcomer)
  expect(refusalOf(await begin(body.amount))).toBe('RecipientAboveAggregateBalanceLimit')
  const fromAna = { fromUserId: ana.userID, fromUserHandle: 'ana@example.com', toUserId: other.userID }
  const request = { body: { ...body, ...fromAna } }
  const asked = await other.send('POST', '/server/wallet/request-money/v2', request)
  expect(refusalOf(asked.body)).toBe('aboveAggregateBalanceLimit')
})

interface Case {
  readonly who: string
  readonly edition?: string
  readonly level?: number
  /** In hundredths. Above 0 for money that comes in. */
  readonly cents: number
  readonly currencyCode: string
  readonly transTypeID?: number
  readonly earlier?: { readonly cents: number; readonly daysAgo: number; readonly state?: number }
  readonly refusal: string | undefined
}

const { MX, PH, US } = levels

test.each<Case>([
  { who: newcomer, cents: -40_000_00, currencyCode: 'MXN', refusal: undefined },
  // 2,500 dollars are 44,625 pesos.
  { who: newcomer, cents: -44_625_00, currencyCode: 'MXN', refusal: undefined },
  { who: newcomer, cents: -44_625_01, currencyCode: 'MXN', refusal: 'aboveMaxAmount' },
  {
    who: newcomer,
    cents: -1,
    currencyCode: 'USD',
    earlier: { cents: -US.inMonth[0], daysAgo: 29 },
    refusal: 'above30DayLimit',
  },
  {
    who: newcomer,
    cents: -1,
    currencyCode: 'USD',
    earlier: { cents: -US.inMonth[0], daysAgo: 31 },
    refusal: undefined,
  },
  {
    who: newcomer,
    cents: -1,
    currencyCode: 'USD',
    earlier: { cents: -US.inHalfYear[0], daysAgo: 179 },
    refusal: 'above180DayLimit',
  },
  {
    who: newcomer,
    cents: 1,
    currencyCode: 'USD',
    transTypeID: DEPOSIT,
    earlier: { cents: US.inDay[0], daysAgo: 0, state: PENDING },
    refusal: 'above24HourLimit',
  },
  {
    who: newcomer,
    cents: 1,
    currencyCode: 'USD',
    transTypeID: DEPOSIT,
    earlier: { cents: US.inDay[0], daysAgo: 0, state: INITIATED },
    refusal: undefined,
  },
  { who: 'company@example.com', cents: 1e9, currencyCode: 'USD', transTypeID: DEPOSIT, refusal: undefined },
  {
    who: 'carmen@example.com',
    level: 1,
    cents: MX.receivedInMonth[0] + 1,
    currencyCode: 'MXN',
    refusal: 'aboveRunningTransactionCap',
  },
  {
    who: 'carmen@example.com',
    cents: -MX.withdrawnInDay[1] - 1,
    currencyCode: 'MXN',
    transTypeID: WITHDRAWAL,
    refusal: 'above24HourWithdrawalLimit',
  },
  {
    who: 'ana@example.com',
    edition: 'obrin',
    level: 2,
    cents: -PH.sentInDay[1] - 1,
    currencyCode: 'PHP',
    refusal: 'above24HourLimit',
  },
  {
    who: 'ana@example.com',
    edition: 'obrin',
    level: 1,
    cents: 1,
    currencyCode: 'PHP',
    transTypeID: DEPOSIT,
    earlier: { cents: PH.balance[0], daysAgo: 40 },
    refusal: 'aboveAggregateBalanceLimit',
  },
])('$who ($edition) moving $cents $currencyCode after $earlier gets the error $refusal', (one) => {
  const { cents, currencyCode, earlier, edition = 'tolvana', level, transTypeID = TRANSFER, who } = one
  const { records } = parts()
  const appID = { obrin: 2, tolvana: 1 }[edition]
  const user = [...records.users.values()].find(
    (known) => known.appID === appID && known.profiles.local.email.value === who,
  )
  const [account] = records.accountsOf(user?.id ?? 0)
  if (!user || !account) throw new Error(who)
  if (level) records.levels.set(user.id, level)
  const movement = { accountID: account.accountID, cents, currencyCode, transTypeID, userID: user.id }
  if (earlier) {
    const at = Date.now() - earlier.daysAgo * day
    const known = records.transactions.add({ ...movement, cents: earlier.cents }, at)
    if (earlier.state === undefined) moveMoney(records, known, COMPLETE, at)
    else records.transactions.change(known.transID, { transStateID: earlier.state }, at)
  }
  expect(limitPassedBy(records, movement)).toBe(one.refusal)
})

test('a transfer to a card has its own limit, and so has the balance of the card', async () => {
  const [ana, teresa] = [await signedIn(), await signedIn('teresa@example.com')]
  const { records } = parts()
  const card = records.accountsOf(ana.userID)[1]
  const most = cardLimits.toCard.default / 100
  const people = { toUserId: teresa.userID, toUserHandle: 'teresa@example.com' }
  await control('act', {
    call: 'POST /server/wallet/subaccount/transfer',
    body: { amount: 1, currencyCode: 'USD', fromAccount: ana.accountID, toAccount: card?.accountID },
  })
  const { begin } = await sender('ana@example.com', { ...people, accountID: card?.accountID, subType: 211 })
  expect(refusalOf(await begin(most))).toBeNull()
  expect(refusalOf(await begin(most + 0.01))).toBe('aboveMaxAmount')
  const full = {
    accountID: card?.accountID ?? 0,
    cents: cardLimits.balance.default,
    currencyCode: 'USD',
    transTypeID: TRANS_TYPE.ACCOUNT_TRANSFER,
    userID: ana.userID,
  }
  expect(limitPassedBy(records, full)).toBe('aboveAggregateBalanceLimit')
})

test('no user in the first data has reached a limit', () => {
  const { records } = parts()
  const refused = [...records.users.values()].flatMap(({ id, profiles }) =>
    ['USD', 'MXN', 'PHP'].flatMap((currencyCode) =>
      [-10_00, 10_00].flatMap((cents) => {
        const { accountID } = primaryAccountOf(records, id)
        const movement = { accountID, cents, currencyCode, transTypeID: TRANSFER, userID: id }
        const refusal = limitPassedBy(records, movement)
        return refusal ? [[profiles.local.email.value, cents, currencyCode, refusal]] : []
      }),
    ),
  )
  expect(refused).toEqual([])
})
