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
import type { Language } from '../../../../contract/languages'
import type { AccountTransaction, User } from '../../../../contract/records'
import { readCatalogue } from '../../../../scripts/messageTexts'
import { textIn } from '../../../../scripts/textIn'
import { UserContext } from '../../../core/contexts/contexts'
import { Messages } from '../../../locale/messages/Messages'
import { MessagesContext } from '../../../locale/messages/MessagesContext'
import { exampleTransaction } from './exampleTransaction'
import { TransactionListItem } from './TransactionListItem'

const catalogue = Object.entries({ ...readCatalogue('start'), ...readCatalogue('app') })
const messagesIn = (locale: Language) =>
  new Messages({
    Format: IntlMessageFormat,
    locale,
    texts: Object.fromEntries(catalogue.map(([id, row]) => [id, textIn(row, locale)])),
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

const markupOf = (changes: Partial<AccountTransaction>, language: Language) =>
  renderToStaticMarkup(
    <MessagesContext value={messagesIn(language)}>
      <UserContext value={user}>
        <Router ssrPath="/">
          <TransactionListItem transaction={exampleTransaction(changes)} />
        </Router>
      </UserContext>
    </MessagesContext>,
  )
const textOf = (markup: string, between = '') =>
  markup.replace(/<style.*?<\/style>|<[^>]+>/g, between).replace(/\s+/g, ' ')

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
  const markup = markupOf(changes, 'en')
  const text = textOf(markup)
  for (const line of lines) expect(text).toContain(line)
  expect(text.includes('Fee of')).toBe(lines.some((line) => line.includes('Fee of')))
  expect(/href="(.*?)"/.exec(markup)?.[1]).toBe(route)
})

const { CANCELED, COMPLETE, PENDING, REJECTED } = TRANS_STATE

test.each([
  ['es', PENDING, /Solicitaste un pago de .* de Luis Vega/, /Te solicitan pagar .* a Luis Vega/],
  ['es', COMPLETE, /Te pagaron la solicitud de .* de Luis Vega/, /Pagaste .* a Luis Vega/],
  ['es', CANCELED, /pago de .* que solicitaste de Luis Vega/, /la solicitud de pagar .* a Luis Vega/],
  ['es', REJECTED, /pago de .* que solicitaste de Luis Vega/, /Rechazaste pagar .* a Luis Vega/],
  ['fr', PENDING, /Paiement attendu de .* de Luis Vega/, /On vous demande de payer .* à Luis Vega/],
  ['fr', REJECTED, /Paiement demandé de .* refusé de Luis Vega/, /Vous avez refusé de payer .* à Luis Vega/],
  ['tl', PENDING, /Nag-request ka ng bayad na .* mula kay Luis Vega/, /magbayad ka ng .* kay Luis Vega/],
  [
    'tl',
    REJECTED,
    /request mong bayad na .* mula kay Luis Vega/,
    /Tumanggi kang magbayad ng .* kay Luis Vega/,
  ],
] as const)('in "%s", a money request in state %i names who pays and who gets it', (...row) => {
  const [language, transStateID, requesterSees, payerSees] = row
  const request = { fee: 0, transactionUser: luis, transStateID, transTypeID: MONEY_REQUEST }
  expect(textOf(markupOf({ ...request, amount: 40 }, language), ' ')).toMatch(requesterSees)
  expect(textOf(markupOf({ ...request, amount: -40 }, language), ' ')).toMatch(payerSees)
})
