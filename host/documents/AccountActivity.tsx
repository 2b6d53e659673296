/*
 * Draws the transaction tables of a statement for the accounts it is given. For each account it
 * writes a title, then splits the transactions by currency and turns them into rows of day,
 * description and amount. `StatementDocument` calls it once for each group from `activityPages`,
 * so an account that is split between groups gets its title again in the next one.
 */
import { View } from '@react-pdf/renderer'
import { Fragment } from 'react'
import type { StatementData } from '../../contract/StatementData.ts'
import { getAccountDisplayName } from '../../src/features/accounts/accountNames.ts'
import type {
  AccountsMapping,
  MappedAccount,
  StatementTransaction,
} from '../../src/features/accounts/statements/accountsMapping.ts'
import {
  describeTransaction,
  mapPartnerTransactions,
} from '../../src/features/accounts/statements/describeTransaction.ts'
import { writeDay } from '../../src/features/accounts/statements/statementGrid.ts'
import { useFormatMessage, useFormattingLocale } from '../../src/locale/messages/MessagesContext.ts'
import { PdfText } from '../../src/ui/pdf/PdfText.tsx'
import { Table } from '../../src/ui/pdf/Table.tsx'
import { TextIntl } from '../../src/ui/pdf/TextIntl.tsx'
import { sectionTitle, statementCell, writeCents } from './statementTable.ts'

interface Props {
  /** All accounts or some of them. Each may have only a part of its transactions. */
  readonly accounts: readonly MappedAccount[]
  /**
   * The mapping of the whole statement, even when `accounts` holds just one group of it.
   */
  readonly accountsMapping: AccountsMapping
  readonly colour: string
  readonly data: StatementData
}

/**
 * The widths add up to 100 percent. Column 2, the amount, is the first one aligned to the right.
 */
const cellStyleFor = statementCell([14, 66, 20], 2)

/**
 * Names each currency once, in a fixed order: USD, MXN, USD gives MXN, USD. An empty list gives no
 * currencies and so no tables.
 */
const currenciesOf = (transactions: readonly StatementTransaction[]) =>
  [...new Set(transactions.map(({ currencyCode }) => currencyCode))].sort()

/** The transactions of each account, in one table for each currency. The tables add up to the sums in the summary. */
export function AccountActivity({ accounts, accountsMapping, colour, data }: Props) {
  const formatMessage = useFormatMessage()
  const locale = useFormattingLocale()
  // Built once from the whole data, not from the group in `accounts`, and shared by all rows.
  const partners = mapPartnerTransactions(data)

  // Amounts are rounded to whole cents because the product can be inexact: 19.99 * 100 gives
  // 1998.9999999999998, which becomes 1999.
  return accounts.map((account) => (
    <Fragment key={account.accountID}>
      <PdfText minPresenceAhead={70} style={{ ...sectionTitle, color: colour }}>
        {formatMessage('global.{label}: {value}', {
          label: formatMessage('global.Account_Activity'),
          value: `${getAccountDisplayName(formatMessage, account)} (${account.accountNum})`,
        })}
      </PdfText>
      {account.transactions.length === 0 && <TextIntl id="global.No_account_activity" />}
      {currenciesOf(account.transactions).map((currencyCode, index) => (
        <Fragment key={currencyCode}>
          {index > 0 && <View style={{ height: 14 }} />}
          <Table
            cellStyleFor={cellStyleFor}
            data={account.transactions
              .filter((transaction) => transaction.currencyCode === currencyCode)
              .map((transaction) => [
                writeDay(new Date(transaction.sortDate), locale),
                describeTransaction(transaction, accountsMapping, formatMessage, partners),
                writeCents(locale, Math.round(transaction.amount * 100)),
              ])}
            headings={[
              formatMessage('global.Date'),
              formatMessage('global.Description'),
              `${formatMessage('global.Amount')} (${currencyCode})`,
            ]}
          />
        </Fragment>
      ))}
    </Fragment>
  ))
}
