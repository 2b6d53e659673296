import { readFileSync } from 'node:fs'
import { IntlMessageFormat } from 'intl-messageformat'
import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { Router } from 'wouter'
import {
  CONTINUE_CASH_OUT_DESCRIPTION,
  PARTNER_TYPE,
  TRANS_STATE,
  TRANS_SUB_TYPE,
  TRANS_TYPE,
} from '../../../../contract/enumerations'
import type { User } from '../../../../contract/records'
import { UserContext } from '../../../core/contexts/contexts'
import { Messages } from '../../../locale/messages/Messages'
import { MessagesContext } from '../../../locale/messages/MessagesContext'
import { exampleTransaction } from './exampleTransaction'
import { TransactionListItem } from './TransactionListItem'

const read = (file: string): Record<string, { en: string }> =>
  JSON.parse(readFileSync(new URL(`../../../locale/messages/texts/${file}.json`, import.meta.url), 'utf8'))
const texts = ['app/transactions', 'app/transaction-rows', 'app/vocabularies', 'start/chrome'].flatMap(
  (file) => Object.entries(read(file)).map(([id, { en }]) => [id, en]),
)
const messages = new Messages({
  Format: IntlMessageFormat,
  locale: 'en',
  texts: Object.fromEntries(texts),
  appSettings: {},
})
const user = {
  id: 100,
  accounts: [{ accountID: 11, accountName: 'Vacation', accountTypeID: 2 }],
} as unknown as User

const { ACCOUNT_TRANSFER, BILL_PAY, CARD, CURRENCY_CONVERSION, DEPOSIT, MONEY_REQUEST, WITHDRAWAL } =
  TRANS_TYPE
const luis = {
  __typename: 'UserPublic',
  id: 200,
  appID: 1,
  name: ['Luis', '', 'Vega'],
  profiles: { local: { photos: { jpeg: '' } } },
} as never

test.each([
  [
    { transactionUser: luis },
    ['Sent $100.00', 'to Luis Vega', '— Rent', 'Transfer Fee of $5.00'],
    '/wallet/send-money/id/1/order',
  ],
  [
    { transStateID: TRANS_STATE.CANCELED_FROM_INITIATED },
    ['Cancelled Send of $100.00'],
    '/wallet/send-money/id/1/order',
  ],
  [{ amount: 20, fee: 0 }, ['Received $20.00'], '/wallet/send-money/id/1/order'],
  [
    {
      transTypeID: CURRENCY_CONVERSION,
      amount: -100,
      fee: 0,
      partnerReference: 'MXN',
      partnerResponseCodeID: '',
      ratio: 19.5,
    },
    ['FX To MX$1,950.00', 'from $100.00'],
    '/wallet/convert/id/1/order',
  ],
  [
    { transTypeID: ACCOUNT_TRANSFER, partnerReference: '11', fee: 0 },
    ['to Vacation'],
    '/wallet/subaccount/transfer/id/1/order',
  ],
  [
    {
      transTypeID: DEPOSIT,
      transSubTypeID: TRANS_SUB_TYPE.DIRECT_DEPOSIT,
      amount: 700,
      fee: 0,
      partnerReference: 'Bakery',
    },
    ['Direct Deposit of $700.00', 'from Bakery'],
    '/wallet/deposit/id/1/order',
  ],
  [
    { transTypeID: CARD, transSubTypeID: TRANS_SUB_TYPE.DEBIT_CARD_APPLICATION_FEE, amount: -25, fee: -25 },
    ['Debit Card Set-Up Fee of $25.00', 'Card application, creation and handling fee'],
    '/wallet/debit-card/fee/id/1/order',
  ],
  [
    { transTypeID: BILL_PAY, transSubTypeID: 138, partnerResponseMessage: 'June' },
    ['Bill Payment of $100.00', 'Rent - June', 'Pay-by-Check Fee of $5.00'],
    '/wallet/pay-bills/id/1/order',
  ],
  [
    { transTypeID: MONEY_REQUEST, transStateID: TRANS_STATE.PENDING, fee: 0 },
    ['Request of', 'Waiting for your answer'],
    '/wallet/request-money/id/1/pending',
  ],
  [
    { transTypeID: MONEY_REQUEST, transStateID: TRANS_STATE.PENDING, transactionUser: luis, fee: 0 },
    ['Request of', 'Luis Vega asks you to pay this'],
    '/wallet/request-money/id/1/pending',
  ],
  [
    { transStateID: TRANS_STATE.INITIATED, amount: -100, fee: 0 },
    ['Send $100.00', 'Not confirmed yet'],
    '/wallet/send-money/id/1/confirm',
  ],
  [
    {
      transTypeID: WITHDRAWAL,
      transSubTypeID: TRANS_SUB_TYPE.WU_USER_TO_THIRD_PARTY_CASH_OUT,
      transStateID: TRANS_STATE.INITIATED,
      description: CONTINUE_CASH_OUT_DESCRIPTION,
      fee: 0,
      partnerTypeID: PARTNER_TYPE.WESTERN_UNION_OBRIN,
      partnerResponseMessage: '{"charges":250,"messageCharge":50}',
    },
    ['Withdrawal of $105.00', 'Fee of $3.00', 'Pay $108.00 in cash at a Western Union counter by'],
    '/wallet/withdraw/id/1/confirm',
  ],
  [
    { transTypeID: DEPOSIT, transStateID: TRANS_STATE.REJECTED, fee: 0 },
    ['Rejected $105.00'],
    '/wallet/deposit/id/1/order',
  ],
  [{ transTypeID: CARD, transSubTypeID: 999, fee: 0 }, ['Transaction of $105.00'], undefined],
])('a row with %j says %j and leads to %s', (changes, lines, route) => {
  const markup = renderToStaticMarkup(
    <MessagesContext value={messages}>
      <UserContext value={user}>
        <Router ssrPath="/">
          <TransactionListItem transaction={exampleTransaction(changes)} />
        </Router>
      </UserContext>
    </MessagesContext>,
  )
  const text = markup.replace(/<style.*?<\/style>|<[^>]+>/g, '').replace(/\s+/g, ' ')
  for (const line of lines) expect(text).toContain(line)
  expect(text.includes('Fee of')).toBe(lines.some((line) => line.includes('Fee of')))
  expect(/href="(.*?)"/.exec(markup)?.[1]).toBe(route)
})
