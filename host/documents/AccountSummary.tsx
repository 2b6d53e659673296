import { getAccountDisplayName } from '../../src/accounts/accountNames.ts'
import type { AccountsMapping } from '../../src/accounts/statements/accountsMapping.ts'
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
  'global.Total_credits',
  'global.Total_debits',
  'global.Ending_balance',
]
const cellStyleFor = statementCell([22, 10, 18, 17, 16, 17], 2)

/** What each account held before and after, and what moved, by currency. */
export function AccountSummary({ accountsMapping, colour }: Props) {
  const formatMessage = useFormatMessage()
  const locale = useFormattingLocale()
  const rows = [...accountsMapping.values()].flatMap((account) =>
    [...account.summaryByCurrency]
      .sort(([a], [b]) => a.localeCompare(b))
      .map(([currencyCode, { balanceEnd, balanceStart, totalCredits, totalDebits }], index) => [
        index === 0
          ? `${getAccountDisplayName(formatMessage, account)} (${account.accountNum % 10_000})`
          : '',
        currencyCode,
        ...[balanceStart, totalCredits, totalDebits, balanceEnd].map((cents) => writeCents(locale, cents)),
      ]),
  )
  return (
    <>
      <TextIntl id="global.Account_Summary" style={{ ...sectionTitle, color: colour }} />
      <Table cellStyleFor={cellStyleFor} data={rows} headings={titles.map((id) => formatMessage(id))} />
    </>
  )
}
