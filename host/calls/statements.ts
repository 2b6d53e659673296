/** Account statements for a period, as a PDF or as data from which the client makes a table. */

import { PARTNER_TYPE, TRANS_STATE, TRANS_SUB_TYPE } from '../../contract/enumerations.ts'
import type { StatementData, StatementRequest } from '../../contract/StatementData.ts'
import { drawStatement } from '../documents/drawStatement.ts'
import { linkedAccountOf } from '../money/linkedAccounts.ts'
import { ownPostingsOf } from '../money/movements.ts'
import { sumOf } from '../records/Ledger.ts'
import type { Records, UserRecord } from '../records/Records.ts'
import type { StoredTransaction } from '../records/Transactions.ts'
import { Fields } from '../transport/Fields.ts'
import { refuse } from '../transport/Refusal.ts'
import type { SignedInCalls } from '../transport/restCalls.ts'
import { westernUnionPersonOf } from './cashTransfers.ts'

type Period = Pick<StatementRequest, 'fromDate' | 'toDate'>

export const statementsCalls: SignedInCalls = {
  'GET /server/user/:id/transactionStatements': ({ acceptLanguage, edition, host, path, query, user }) => {
    if (path.integer('id') !== user.id) refuse('userId')
    const { fileFormat, ...period } = requestOf(query.text('statementParams'))
    const data = statementData(host.records, user, period)
    if (fileFormat !== 'pdf') return data
    const locales = user.localesPreferred.length > 0 ? user.localesPreferred : acceptLanguage
    return drawStatement(data, edition.metadata, locales)
  },
}

const formats = ['pdf', 'csv', 'xlsx'] as const

const requestOf = (json: string): StatementRequest => {
  const fields = new Fields(parsedJson(json))
  const moment = (name: string) => {
    const time = Date.parse(fields.text(name))
    return Number.isNaN(time) ? refuse(name) : new Date(time).toISOString()
  }
  const fileFormat =
    formats.find((format) => format === fields.text('fileFormat')) ?? refuse('statementParams')
  const period = { fromDate: moment('fromDate'), toDate: moment('toDate') }
  return period.toDate < period.fromDate ? refuse('statementParams') : { fileFormat, ...period }
}

const parsedJson = (text: string): unknown => {
  try {
    return JSON.parse(text)
  } catch {
    return refuse('statementParams')
  }
}

/**
 * The other party, if it has no account here: an employer, a bank, a counter that pays out cash, or a person abroad.
 */
const outsiderOf = (user: UserRecord, transaction: StoredTransaction) => {
  const { partnerReference, partnerTypeID, transactionLocation, transSubTypeID } = transaction
  if (transSubTypeID === TRANS_SUB_TYPE.DIRECT_DEPOSIT) return partnerReference
  if (transSubTypeID === TRANS_SUB_TYPE.ACH) return linkedAccountOf(user, transaction)?.customerName
  if (partnerTypeID === PARTNER_TYPE.WESTERN_UNION_OBRIN) return westernUnionPersonOf(transaction)
  return transactionLocation?.name
}

/**
 * All money that moved on a user's accounts in a period, and the balances at its end. Money counts from the time when
 * its transaction was completed, so a statement stays the same when pending money arrives later.
 */
export const statementData = (records: Records, user: UserRecord, period: Period): StatementData => {
  const [from, to] = [Date.parse(period.fromDate), Date.parse(period.toDate)]
  const accounts = records.accountsOf(user.id)
  const bookedUntilEnd = accounts
    .flatMap(({ accountID }) => records.transactions.ofAccount(accountID))
    .filter(({ transStateID, updateDate }) => transStateID === TRANS_STATE.COMPLETE && updateDate <= to)
    .flatMap((transaction) =>
      ownPostingsOf(transaction).map(({ cents, currencyCode }) => ({ ...transaction, cents, currencyCode })),
    )
  const booked = bookedUntilEnd.filter(({ updateDate }) => updateDate >= from)
  const { line1, line2, locality, postcode, region, countryCode } = user.address
  const [name1 = '', name2 = '', name3 = '', name4 = ''] = user.name

  return {
    appId: user.appID,
    startDate: period.fromDate,
    endDate: period.toDate,
    user: {
      ...{ name1, name2, name3, name4 },
      email: user.profiles.local.email.value,
      ...{ addressLine1: line1, addressLine2: line2, addressLine3: '', addressLine4: '' },
      addressLocality: locality,
      // Philippine regions are numbers, which nobody writes in an address.
      addressRegion: /\d/.test(region) ? '' : region,
      addressPostcode: postcode,
      addressCountryCode: countryCode,
    },
    accounts: accounts.map(({ accountID, accountName, accountNum, accountTypeID }) => ({
      accountID,
      accountName,
      accountTypeID,
      accountNum: Number(`${accountID}${accountNum.slice(-4)}`),
    })),
    balanceHistoryEnd: accounts.flatMap(({ accountID }) => {
      const own = bookedUntilEnd.filter((entry) => entry.accountID === accountID)
      const currencies = new Set([user.currency, ...own.map(({ currencyCode }) => currencyCode)])
      return [...currencies].map((currencyCode) => ({
        accountID,
        currencyCode,
        currentBal: sumOf(own, currencyCode) / 100,
      }))
    }),
    transactions: booked.map((entry) => ({
      accountID: entry.accountID,
      amount: entry.cents / 100,
      currencyCode: entry.currencyCode,
      transStateID: entry.transStateID,
      transTypeID: entry.transTypeID,
      transSubTypeID: entry.transSubTypeID,
      partnerTransactionID: entry.partnerTransactionID,
      description: entry.description || outsiderOf(user, entry) || '',
      // The statement shows this date. The withdrawal itself may have been started before the period.
      sortDate: entry.updateDate,
      updateDate: entry.updateDate,
    })),
    partnerTransactions: booked.flatMap(({ partnerTransactionID }) => {
      const twin = partnerTransactionID && records.transactions.get(partnerTransactionID)
      if (!twin) return []
      const [partnerName1 = '', partnerName2 = '', partnerName3 = '', partnerName4 = ''] =
        records.users.get(twin.userID)?.name ?? []
      const { accountID, transID } = twin
      return { transID, accountID, partnerName1, partnerName2, partnerName3, partnerName4 }
    }),
  }
}
