/*
 * Checks that one transaction has the same total wherever a user meets it: in the list, on the
 * receipt, in the ledger and in e-mails. `start` signs in the demo user and returns tools that
 * read the shared records. The tests then begin and accept orders over HTTP as a client would,
 * move them on with `control`, and read the newest e-mail. Since `lastMessage` gives just the
 * latest one, each check must come directly after the step that should have sent it.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client'
import { ApolloProvider } from '@apollo/client/react'
import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { Router } from 'wouter'
import { PARTNER_TYPE, SUB_ACCOUNT_TYPE, TRANS_STATE, TRANS_SUB_TYPE } from '../../contract/enumerations.ts'
import type { AccountTransaction, User } from '../../contract/records.ts'
import { editionNamed } from '../../editions/editions.ts'
import { UserContext } from '../../src/core/contexts/contexts.ts'
import { totalOf } from '../../src/features/accounts/receipt/sums.ts'
import { TransactionListItem } from '../../src/features/accounts/transactions/TransactionListItem.tsx'
import { formatMoney } from '../../src/locale/formats/formatMoney.ts'
import { MessagesContext } from '../../src/locale/messages/MessagesContext.ts'
import { statementData } from '../calls/statements.ts'
import { ownPostingsOf } from '../money/movements.ts'
import { shownTransaction } from '../records/clientRecords.ts'
import { places } from '../seed/places.ts'
import { startTestHost } from '../startTestHost.ts'
import { messagesFor } from './statementPdf.tsx'

const { control, lastMessage, parts, signedIn } = startTestHost()

/**
 * From 1970 to the year 2096, so no transaction falls outside the statement.
 */
const wholeTime = { fromDate: new Date(0).toISOString(), toDate: new Date(4e12).toISOString() }

/** Signs in the demo user, and gives her Philippine pesos too. */
const start = async () => {
  const client = await signedIn()
  const { accountID, userID } = client
  const { records } = parts()
  // The two postings cancel out: 9,000 pesos enter the account and the same sum leaves `outside`.
  // The cash orders in PHP below are paid from them.
  records.ledger.post([
    { holder: accountID, currencyCode: 'PHP', cents: 9000_00 },
    { holder: 'outside', currencyCode: 'PHP', cents: -9000_00 },
  ])
  const user = records.users.get(userID)
  if (!user) throw new Error('The demo user is missing')
  // A function, because the tests compare the statement before and after an order. A stored result
  // would not change.
  const statement = () => statementData(records, user, wholeTime)
  const messages = messagesFor(statement(), editionNamed('tolvana').metadata, 'en')
  const policy = { errorPolicy: 'all' } as const
  // The list item needs a client around it to render. The empty link keeps it from reaching a
  // network.
  const graphql = new ApolloClient({
    cache: new InMemoryCache(),
    link: ApolloLink.empty(),
    defaultOptions: { watchQuery: policy, query: policy, mutate: policy },
  })

  /** The total in hundredths that a reader can work out from a row: the amount plus the fee below it. */
  const totalOfRow = (transaction: AccountTransaction) => {
    const markup = renderToStaticMarkup(
      <ApolloProvider client={graphql}>
        <MessagesContext value={messages}>
          <UserContext value={{ id: 0, accounts: [] } as unknown as User}>
            <Router ssrPath="/">
              <TransactionListItem transaction={transaction} />
            </Router>
          </UserContext>
        </MessagesContext>
      </ApolloProvider>,
    )
    // Takes the first number with two decimals in each `<strong>` element and skips the currency
    // sign before it. Amounts that the row shows outside such elements don't count.
    const amounts = [...markup.matchAll(/<strong[^>]*>[^<]*?([\d,]+\.\d\d)/g)]
    // Dropping all but the digits gives hundredths: `1,235.50` becomes 123550. An amount of 200.50
    // with a fee of 35.00 gives 20050 + 3500 = 23550.
    return amounts.reduce((sum, [, amount = '']) => sum + Number(amount.replace(/\D/g, '')), 0)
  }
  return { client, records, statement, totalOfRow, user }
}

test('list, receipt and statement show the same total for every kind of transaction', async () => {
  const { records, totalOfRow, user } = await start()
  // Remembered before `every-kind` runs, so that just the new transactions are compared.
  const seeded = new Set(records.transactionsOf(user.id).map(({ transID }) => transID))
  await control('every-kind')
  // Transactions in other states are left out of the comparison.
  const open: readonly number[] = [TRANS_STATE.COMPLETE, TRANS_STATE.PENDING, TRANS_STATE.INITIATED]
  const alive = records
    .transactionsOf(user.id)
    .filter(({ transID, transStateID }) => !seeded.has(transID) && open.includes(transStateID))
  // Guards against passing with few or no transactions.
  expect(alive.length).toBeGreaterThan(40)
  // Puts the total from the list beside the cents of the user's own postings. These have signs,
  // but the total has none, hence `Math.abs`. Each posting must equal the total by itself; they
  // are not added up.
  const told = alive.map((one) => {
    const transaction = shownTransaction(records, one)
    const booked = ownPostingsOf(one).map(({ cents }) => Math.abs(cents))
    return { ...transaction, totals: [totalOfRow(transaction), ...booked] }
  })
  // Keeps the whole transaction with its totals, so that a failure shows which kind is wrong and
  // by how much.
  const wrong = told.filter((one) => one.totals.some((total) => total !== totalOf(one)))
  expect(wrong).toEqual([])
})

const place = places.find(
  ({ name, partnerID }) => name === 'Caja Monte Claro' && partnerID === PARTNER_TYPE.INPAMEX,
)
/**
 * If the place is not among the seeds, the reference is undefined and the orders at the counter
 * lack it.
 */
const atCounter = { currencyCode: 'MXN', partner: PARTNER_TYPE.INPAMEX, partnerReference: place?.locationID }
/**
 * Withdrawals have negative amounts, while the expected texts below show them without a sign.
 */
const cashOut = {
  amount: -2000,
  currencyCode: 'PHP',
  partner: PARTNER_TYPE.WESTERN_UNION_OBRIN,
  receiverName1: 'Luz',
  receiverName3: 'Santos',
  transactionType: 'WMF',
}
const { ACH, CASH, OTHER_WITHDRAWAL, WU_USER_TO_THIRD_PARTY_CASH_OUT } = TRANS_SUB_TYPE

// `total` includes the fee: 200.50 + 35.00 = 235.50 at the counter, 20.01 + 1.00 = 21.01 for the
// withdrawal to a bank, and 2,000 + 60 = 2,060 for the cash pickup. The first row has no fee. For
// a deposit that fails, `back` names the amount without the fee, because that is what would have
// reached the account. For withdrawals it names the whole total.
test.each([
  {
    way: 'wallet/deposit',
    order: { amount: 20.01, subType: ACH },
    total: '$20.01',
    sent: 'on its way',
    back: '$20.01 that you wanted to add to your account never arrived',
  },
  {
    way: 'wallet/deposit',
    order: { ...atCounter, amount: 200.5, subType: CASH },
    total: 'MX$235.50',
    sent: 'take MX$235.50 in cash to Caja Monte Claro',
    back: 'MX$200.50 that you wanted to add to your account never arrived',
  },
  {
    way: 'wallet/withdraw',
    order: { amount: -20.01, subType: ACH },
    total: '$21.01',
    sent: 'on its way',
    back: 'returned $21.01 to your account, fees included',
  },
  {
    way: 'wallet/withdraw',
    order: { ...atCounter, amount: -200.5, subType: OTHER_WITHDRAWAL },
    total: 'MX$235.50',
    sent: 'Your MX$200.50 is ready',
    back: 'returned MX$235.50 to your account, fees included',
  },
  {
    way: 'obrin-wu2/withdraw',
    order: { ...cashOut, subType: OTHER_WITHDRAWAL },
    total: '₱2,060.00',
    sent: 'Luz Santos can pick up ₱2,000.00',
    back: 'returned ₱2,060.00 to your account, fees included',
  },
  {
    way: 'obrin-wu2/withdraw',
    order: { ...cashOut, subType: WU_USER_TO_THIRD_PARTY_CASH_OUT },
    total: '₱2,060.00',
    sent: 'Luz Santos can pick up ₱2,000.00',
    back: 'get ₱2,060.00 back in cash',
  },
])('the e-mails about $way with $order name the total and say where the money is', async (row) => {
  const { client, records, statement, totalOfRow, user } = await start()
  const { accountID, userID } = client
  // Completes everything that was pending before, because it doesn't belong to this test.
  await control('counters')
  // Clears the pending bank transfers too, so that the later `control` calls move just the order
  // of this test.
  await control('banks')
  // The subtype decides which `control` moves the order on: `banks` for ACH, `counters` for the
  // rest.
  const isByBank = row.order.subType === ACH
  const isPaidAtCounter = row.order.subType === WU_USER_TO_THIRD_PARTY_CASH_OUT
  const goOn = (sendBack = false) => control(isByBank ? 'banks' : 'counters', { sendBack })

  // Begins and accepts one order, then checks its total and the first e-mail about it. It leaves
  // the order pending, so that the caller can complete it or send it back.
  const send = async () => {
    // Bank orders also need the currency and the user's first bank. `row.order` is spread last, so
    // its own values would win.
    const bank = { currencyCode: 'USD', partnerReference: user.banks[0]?.userBankID }
    const body = { accountID, ...(isByBank && bank), ...row.order }
    const { transaction } = (await client.send('POST', `/server/${row.way}`, { body })).body
    const { transID } = transaction
    await client.send('PUT', `/server/${row.way}/accept`, { body: { transId: transID, userId: userID } })
    // Reads the stored record instead of the answer, so the totals reflect what accepting the
    // order did to it.
    const stored = records.transactions.get(transID)
    if (!stored) throw new Error('Nothing was begun')
    const shown = shownTransaction(records, stored)
    expect(formatMoney('en-US', totalOf(shown) / 100, shown.currencyCode)).toBe(row.total)
    expect(totalOfRow(shown)).toBe(totalOf(shown))
    // The expected e-mail comes after the user has paid at the counter, so this order needs one
    // step more before the check.
    if (isPaidAtCounter) await goOn()
    expect(lastMessage()).toContain(row.sent)
    expect(lastMessage()).toContain(row.total)
    return shown
  }

  // Counted before the first order. The difference after its completion shows how many rows the
  // order added.
  const booked = statement().transactions.length
  await send()
  await goOn()
  expect(lastMessage()).toContain(row.total)
  // Cash that the user pays at a counter is never in the account.
  expect(statement().transactions.length - booked).toBe(isPaidAtCounter ? 0 : 1)

  // A second, equal order takes the other way out: it is accepted like the first, but then sent
  // back.
  await send()
  await goOn(true)
  expect(lastMessage()).toContain(row.back)
})

test('users get e-mails about conversions, own transfers and bills, unless they turn them off', async () => {
  const { client, records } = await start()
  const { accountID, userID } = client
  const card = records
    .accountsOf(userID)
    .find(({ accountTypeID }) => accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD)
  const biller = records.savedBillers
    .get(userID)
    ?.find(({ billerName }) => billerName === 'Magnolia Child Care')
  // Begins a transaction, accepts it, and returns the newest e-mail. If nothing was sent, that is
  // still the e-mail from the step before, which the last check relies on.
  const move = async (begin: string, accept: string, order: object) => {
    const body = { userId: userID, ...order }
    const { transaction, transactions } = (await client.send('POST', `/server/${begin}`, { body })).body
    // Some calls answer with one transaction and others with a list, of which the first is
    // accepted.
    const transactionId = (transaction ?? transactions[0]).transID
    await client.send('PUT', `/server/${accept}`, {
      body: { transactionId, userId: userID, countryCode: 'US' },
    })
    return lastMessage()
  }
  const convert = () =>
    move('wallet/convert', 'wallet/convert/accept', {
      accountID,
      amount: 10.01,
      fromCurrencyCode: 'USD',
      toCurrencyCode: 'MXN',
    })
  expect(await convert()).toContain('You converted $10.01 into MX$175.99')
  // The card is looked up by its account type, since its ID comes from the records.
  const transfer = { amount: 12.34, currencyCode: 'USD', fromAccount: accountID, toAccount: card?.accountID }
  expect(await move('wallet/subaccount/transfer', 'wallet/subaccount/transfer/accept', transfer)).toContain(
    'You moved $12.34 from Primary to Debit Card',
  )
  const bill = {
    amount: -60.25,
    billerID: biller?.billerID,
    billerTypeID: biller?.billerType,
    currencyCode: 'USD',
  }
  const told = await move(`billpay/v2/us/${userID}/pay`, 'billpay/v2/buy/accept', bill)
  expect(told).toContain('We sent your payment of $60.25 to Magnolia Child Care')
  // The payment of 60.25 and a fee of 1.50 make 61.75.
  expect(told).toContain('the total is $61.75')

  const setting = { notificationTypeID: 11, method: 'email', isActive: false }
  await client.send('POST', `/server/user/${userID}/prefs/notification`, { body: setting })
  // The conversion still goes through, but the newest e-mail remains the one about the bill, so
  // none was sent for it.
  expect(await convert()).toBe(told)
})
