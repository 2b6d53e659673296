import type { MessageId } from '../../../../contract/MessageId'
import { getAccountDisplayName } from '../accountNames'
import type { AccountsMapping } from './accountsMapping'

/** The titles of the columns. */
export const summaryTitles = [
  'global.Account',
  'Currency',
  'global.Beginning_balance',
  'global.Total_credits',
  'global.Total_debits',
  'global.Ending_balance',
] as const

/**
 * For each account and currency: the balances before and after, and what came in and went out. Only the first row of an
 * account has its name.
 */
export const summaryRows = (accountsMapping: AccountsMapping, formatMessage: (id: MessageId) => string) =>
  [...accountsMapping.values()].flatMap((account) =>
    [...account.summaryByCurrency]
      .sort(([a], [b]) => a.localeCompare(b))
      .map(([currencyCode, { balanceEnd, balanceStart, totalCredits, totalDebits }], index) => ({
        name:
          index === 0
            ? `${getAccountDisplayName(formatMessage, account)} (${account.accountNum % 10_000})`
            : '',
        currencyCode,
        cents: [balanceStart, totalCredits, totalDebits, balanceEnd],
      })),
  )
