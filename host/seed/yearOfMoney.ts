import {
  PARTNER_TYPE,
  SUB_ACCOUNT_TYPE,
  TRANS_STATE,
  TRANS_SUB_TYPE,
  TRANS_TYPE,
} from '../../contract/enumerations.ts'
import { converted } from '../money/exchangeRates.ts'
import {
  accountOfType,
  changeState,
  moveMoney,
  primaryAccountOf,
  startAccountTransfer,
  startRequest,
  startTransfer,
} from '../money/movements.ts'
import type { AccountRecord, Records } from '../records/Records.ts'
import type { TransactionDraft } from '../records/Transactions.ts'
import { demoBillers, mexicanProduct, mexicanReference } from './billers.ts'

const day = 86_400_000

export interface Money {
  /** The currency in which the demo user earns and pays. */
  readonly currency: string
  /** The currency of the family at home. Dollars are converted into it. */
  readonly homeCurrency: string
  /** What one dollar is worth in the currency at home. */
  readonly homeRate: number
  /** Everyday amounts are written in dollars, and multiplied by this number for other currencies. */
  readonly scale: number
  readonly shops: readonly string[]
  /** `spread` says how much an amount may differ from the usual one: 0.1 is 10 %. */
  readonly bills: readonly (readonly [name: string, dollars: number, spread: number])[]
  /** The family's monthly bills in Mexico. */
  readonly homeBills: readonly HomeBill[]
  /** The message that is sent with the money for the family. */
  readonly homeMessage: string
}

interface HomeBill {
  readonly payer: 'demo' | 'mother'
  readonly service: string
  readonly product: string
  readonly pesos: number
  /** The number of the bill or the phone. */
  readonly number: string
}

interface Family {
  readonly demo: number
  readonly mother: number
  readonly brother: number
  readonly friend: number
  readonly employer: string
}

/** Returns the same random numbers at every start, so that the demo always looks the same. */
const randomFrom = (seed: number) => {
  let state = seed
  return () => {
    state = (state * 48_271) % 2_147_483_647
    return state / 2_147_483_647
  }
}

/** Adds a realistic year of transactions, up to today, to the demo user's accounts. */
export function addYearOfMoney(records: Records, family: Family, money: Money) {
  const { currency, homeCurrency, homeRate, scale } = money
  const random = randomFrom(family.demo)
  const primary = primaryAccountOf(records, family.demo)
  const card = accountOfType(records, family.demo, SUB_ACCOUNT_TYPE.DEBIT_CARD)
  const daily = card ?? primary
  const billers = demoBillers[currency] ?? []
  records.savedBillers.set(family.demo, billers)
  const events: { at: number; run: (at: number) => void }[] = []
  const now = Date.now()

  /** Plans an event for some days ago, at a random hour. */
  const plan = (daysAgo: number, run: (at: number) => void) => {
    events.push({ at: now - daysAgo * day - Math.floor((1 + random() * 9) * 3_600_000), run })
  }
  const cents = (dollars: number) => Math.round(dollars * scale * 100)
  const varied = (dollars: number, spread = 0.25) => cents(dollars * (1 - spread + random() * 2 * spread))
  const book = (
    account: AccountRecord,
    draft: Omit<TransactionDraft, 'accountID' | 'userID' | 'currencyCode'> & { currencyCode?: string },
    at: number,
    state: number = TRANS_STATE.COMPLETE,
  ) => {
    const { accountID, userID } = account
    const transaction = records.transactions.add({ accountID, userID, currencyCode: currency, ...draft }, at)
    moveMoney(records, transaction, state, at)
  }
  const send = (
    from: number,
    to: number,
    amount: number,
    currencyCode: string,
    description: string,
    at: number,
  ) => {
    const accounts = { from: primaryAccountOf(records, from), to: primaryAccountOf(records, to) }
    const transfer = startTransfer(records, { ...accounts, cents: amount, currencyCode, description }, at)
    moveMoney(records, transfer, TRANS_STATE.COMPLETE, at)
  }

  for (const userID of [family.mother, family.brother, family.friend]) {
    for (const currencyCode of new Set([currency, 'USD'])) {
      const savings = currencyCode === currency ? cents(6000) : 6000_00
      const deposit = { cents: savings, currencyCode, transTypeID: TRANS_TYPE.DEPOSIT }
      plan(366, (at) => book(primaryAccountOf(records, userID), deposit, at))
    }
  }

  plan(366, (at) => book(daily, { transTypeID: TRANS_TYPE.DEPOSIT, cents: cents(600) }, at))

  for (let daysAgo = 364; daysAgo >= 0; daysAgo -= 14) {
    plan(daysAgo, (at) => {
      const salary = { transTypeID: TRANS_TYPE.DEPOSIT, transSubTypeID: TRANS_SUB_TYPE.DIRECT_DEPOSIT }
      book(daily, { ...salary, cents: varied(690, 0.05), partnerReference: family.employer }, at)
    })
  }

  for (let daysAgo = 360; daysAgo > 0; daysAgo -= 4) {
    const shop = money.shops[Math.floor(random() * money.shops.length)] ?? ''
    const purchase = { transTypeID: TRANS_TYPE.CARD, transSubTypeID: TRANS_SUB_TYPE.DEBIT_CARD_PURCHASE }
    if (card) plan(daysAgo, (at) => book(card, { ...purchase, cents: -varied(46), description: shop }, at))
  }

  for (let daysAgo = 350; daysAgo > 0; daysAgo -= 30) {
    if (card) {
      plan(daysAgo, (at) => {
        const transfer = { from: card, to: primary, cents: cents(1050), currencyCode: currency }
        const [from] = startAccountTransfer(records, transfer, at)
        moveMoney(records, from, TRANS_STATE.COMPLETE, at)
      })
    }
    if (!card) {
      const cash = { transTypeID: TRANS_TYPE.WITHDRAWAL, transSubTypeID: TRANS_SUB_TYPE.CASH }
      plan(daysAgo - 1, (at) => book(primary, { ...cash, cents: -cents(400) }, at))
    }
    for (const [index, [name, dollars, spread]] of money.bills.entries()) {
      const bill = {
        transTypeID: TRANS_TYPE.BILL_PAY,
        transSubTypeID: TRANS_SUB_TYPE.US_BILL,
        description: name,
        partnerReference: billers.find(({ billerName }) => billerName === name)?.billerID ?? null,
      }
      plan(daysAgo - 2 - index, (at) => book(primary, { ...bill, cents: -varied(dollars, spread) }, at))
    }
    if (currency !== 'USD') {
      plan(daysAgo - 6, (at) => send(family.brother, family.demo, 30_000, 'USD', 'For this month', at))
    }
    plan(daysAgo - 8, (at) => {
      const dollars = 250
      const conversion = {
        transTypeID: TRANS_TYPE.CURRENCY_CONVERSION,
        currencyCode: 'USD',
        cents: -dollars * 100,
        ratio: homeRate,
        partnerReference: homeCurrency,
        partnerResponseCodeID: (converted(dollars * 100, homeRate) / 100).toFixed(2),
      }
      book(primary, conversion, at)
    })
    plan(daysAgo - 9, (at) => {
      send(family.demo, family.mother, Math.round(200 * homeRate) * 100, homeCurrency, money.homeMessage, at)
    })
    for (const { number, payer, pesos, product, service } of money.homeBills) {
      const sold = mexicanProduct(service, product)
      const bill = {
        transTypeID: TRANS_TYPE.BILL_PAY,
        currencyCode: 'MXN',
        description: service,
        partnerReference: mexicanReference(sold, number),
      }
      plan(daysAgo - 11, (at) => {
        const amount = sold.allowUserAmount ? Math.round(pesos * (0.8 + random() * 0.4)) : pesos
        book(primaryAccountOf(records, family[payer]), { ...bill, cents: -amount * 100 }, at)
      })
    }
    plan(daysAgo - 12, (at) => send(family.friend, family.demo, varied(35), currency, 'Dinner', at))
  }

  plan(40, (at) => book(primary, cashPickUp(500_00), at))
  plan(1, (at) => book(primary, cashPickUp(800_00), at, TRANS_STATE.PENDING))
  plan(1, (at) => {
    const accounts = { from: primary, to: primaryAccountOf(records, family.brother) }
    const request = { ...accounts, cents: cents(40), currencyCode: currency, description: 'Bus tickets' }
    const asked = startRequest(records, request, at)
    changeState(records, asked, TRANS_STATE.PENDING, at)
  })
  plan(0, (at) => {
    const accounts = { from: primary, to: primaryAccountOf(records, family.friend) }
    startTransfer(
      records,
      { ...accounts, cents: cents(25), currencyCode: currency, description: 'Groceries' },
      at,
    )
  })

  for (const { at, run } of events.sort((a, b) => a.at - b.at)) run(at)

  function cashPickUp(pesos: number) {
    return {
      transTypeID: TRANS_TYPE.WITHDRAWAL,
      transSubTypeID: TRANS_SUB_TYPE.OTHER_WITHDRAWAL,
      partnerTypeID: homeCurrency === 'MXN' ? PARTNER_TYPE.INPAMEX : PARTNER_TYPE.SENDAH_REMIT,
      currencyCode: homeCurrency,
      cents: -pesos,
      transactionLocation: {
        __typename: 'TransactionLocation' as const,
        addressFull:
          homeCurrency === 'MXN' ? 'Avenida del Roble 210, Monterrey' : '15 Mabini Street, Quezon City',
        name: homeCurrency === 'MXN' ? 'Farmacia El Roble' : 'Mabini Pawnshop',
        phone: '555-0142',
      },
    }
  }
}
