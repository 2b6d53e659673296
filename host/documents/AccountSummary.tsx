import { getAccountDisplayName } from '../../src/accounts/accountNames.ts'
import type { AccountsMapping, StatementTransaction } from '../../src/accounts/statements/accountsMapping.ts'
import { useFormatMessage, useFormattingLocale } from '../../src/locale/messages/MessagesContext.ts'
import { Table } from '../../src/ui/pdf/Table.tsx'
import { TextIntl } from '../../src/ui/pdf/TextIntl.tsx'
import { sectionTitle, statementCell, writeCents } from './statementTable.ts'

interface Props {
  readonly accountsMapping: AccountsMapping
  readonly colour: string
}

const titles = [
  'global.Account',
  'Currency',
  'global.Beginning_balance',
  'global.Money_In',
  'global.Money_Out',
  'global.Ending_balance',
] as const
const cellStyleFor = statementCell([22, 10, 18, 17, 16, 17], 2)

const moneyIn = (transactions: readonly StatementTransaction[], currency: string) =>
  transactions
    .filter(({ amount, currencyCode }) => amount > 0 && currencyCode === currency)
    .reduce((cents, { amount }) => cents + Math.round(amount * 100), 0)

/** What each account held before and after, and what moved, by currency. */
export function AccountSummary({ accountsMapping, colour }: Props) {
  const formatMessage = useFormatMessage()
  const locale = useFormattingLocale()
  const rows = [...accountsMapping.values()].flatMap((account) =>
    [...account.summaryByCurrency]
      .sort(([a], [b]) => a.localeCompare(b))
      .map(([currencyCode, { balanceEnd, balanceStart }], index) => {
        const received = moneyIn(account.transactions, currencyCode)
        const spent = balanceEnd - balanceStart - received
        return [
          index === 0
            ? `${getAccountDisplayName(formatMessage, account)} (${account.accountNum % 10_000})`
            : '',
          currencyCode,
          ...[balanceStart, received, spent, balanceEnd].map((cents) => writeCents(locale, cents)),
        ]
      }),
  )
  return (
    <>
      <TextIntl id="global.Account_Summary" style={{ ...sectionTitle, color: colour }} />
      <Table cellStyleFor={cellStyleFor} data={rows} headings={titles.map((id) => formatMessage(id))} />
    </>
  )
}
