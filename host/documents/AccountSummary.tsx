/*
 * Draws the summary table of a statement, with the rows and titles that `summaryTable.ts` supplies
 * and the sums written for the reader's locale.
 */
import type { AccountsMapping } from '../../src/features/accounts/statements/accountsMapping.ts'
import { summaryRows, summaryTitles } from '../../src/features/accounts/statements/summaryTable.ts'
import { useFormatMessage, useFormattingLocale } from '../../src/locale/messages/MessagesContext.ts'
import { Table } from '../../src/ui/pdf/Table.tsx'
import { TextIntl } from '../../src/ui/pdf/TextIntl.tsx'
import { sectionTitle, statementCell, writeCents } from './statementTable.ts'

interface Props {
  readonly accountsMapping: AccountsMapping
  readonly colour: string
}

/**
 * The widths add up to 100 percent: name, currency, then four sums, which are aligned to the right
 * from column 2 on.
 */
const cellStyleFor = statementCell([22, 10, 18, 17, 16, 17], 2)

export function AccountSummary({ accountsMapping, colour }: Props) {
  const formatMessage = useFormatMessage()
  const locale = useFormattingLocale()
  // The cells must stay in the order of `summaryTitles`, because headings and cells are matched by
  // position alone.
  const rows = summaryRows(accountsMapping, formatMessage).map(({ cents, currencyCode, name }) => [
    name,
    currencyCode,
    ...cents.map((sum) => writeCents(locale, sum)),
  ])
  return (
    <>
      <TextIntl id="global.Account_Summary" style={{ ...sectionTitle, color: colour }} />
      <Table
        cellStyleFor={cellStyleFor}
        data={rows}
        headings={summaryTitles.map((id) => formatMessage(id))}
      />
    </>
  )
}
