import type { MessageId } from '../../../../contract/MessageId'
import { getAccountDisplayName } from '../accountNames'
import type { AccountsMapping } from './accountsMapping'

/** Over the columns of each row. */
export const summaryTitles = [
  'global.Account',
  'Currency',
  'global.Beginning_balance',
  'global.Total_credits',
  'global.Total_debits',
  'global.Ending_balance',
] as const

/** What each account held before and after, and what came and went, by currency. Only an account's first row names it. */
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
