/*
 * Lays out a whole account statement as a PDF: letterhead, address, summary and then the
 * transactions. The data is first mapped to accounts, which feed both the summary and the activity
 * tables. `activityPages` cuts the activity into groups; the first follows the summary, and the
 * others are handed to `PdfDocumentIntl` as further pages. Texts and dates come from `messages`,
 * so the reader's language is settled before drawing starts.
 */
import { View } from '@react-pdf/renderer'
import type { MessageId } from '../../contract/MessageId.ts'
import type { EditionMetadata } from '../../contract/pageConfig.ts'
import type { StatementData } from '../../contract/StatementData.ts'
import { buildAccountsMapping } from '../../src/features/accounts/statements/accountsMapping.ts'
import { addressee, contacts, fullNameOf } from '../../src/features/accounts/statements/statementHeader.ts'
import type { Messages } from '../../src/locale/messages/Messages.ts'
import { Logo } from '../../src/ui/pdf/Logo.tsx'
import { PageNumber } from '../../src/ui/pdf/PageNumber.tsx'
import { PdfDocumentIntl } from '../../src/ui/pdf/PdfDocumentIntl.tsx'
import { PdfText } from '../../src/ui/pdf/PdfText.tsx'
import { SingleLine } from '../../src/ui/pdf/SingleLine.tsx'
import { TextIntl } from '../../src/ui/pdf/TextIntl.tsx'
import { AccountActivity } from './AccountActivity.tsx'
import { AccountSummary } from './AccountSummary.tsx'
import { activityPages } from './activityPages.ts'

/**
 * In points, 72 to the inch. The footer uses it too, because its absolute position ignores the
 * padding of the page.
 */
const margin = 57
/**
 * The bottom padding of 68 keeps the text clear of the footer, which stands 34 points above the
 * edge.
 */
const page = { fontSize: 9, paddingBottom: 68, paddingHorizontal: margin, paddingTop: 45 }
const detail = { color: '#595959', fontSize: 8 }
const footer = { ...detail, position: 'absolute', bottom: 34 } as const
/** The address is 2 inches below the paper's edge, where the window of an envelope shows it. */
const letterhead = { height: 90, justifyContent: 'space-between' } as const
/**
 * The top padding of 45 and the letterhead's 90 end at 135 points. The small line of the sender
 * and its margin of 5 then bring the address to about 144 points, which is 2 inches. A change to
 * one of these sizes moves the address.
 */
const windowLine = { minHeight: 110, justifyContent: 'space-between' } as const

interface Props {
  readonly data: StatementData
  /** In the reader's language. */
  readonly messages: Messages
  readonly metadata: EditionMetadata
}

export function StatementDocument({ data, messages, metadata }: Props) {
  const { isTolvanaLicensee, themes } = metadata
  const colour = themes.light.palette.primary.main
  const formatMessage = (id: MessageId) => String(messages.format(id))
  const accountsMapping = buildAccountsMapping(data)
  // In UTC, so that the time zone of the host can't shift the first or last day.
  const period = new Intl.DateTimeFormat(messages.formattingLocale, {
    dateStyle: 'long',
    timeZone: 'UTC',
  }).formatRange(Date.parse(data.startDate), Date.parse(data.endDate))
  const isMexican = data.user.addressCountryCode === 'MX'
  const sender = [
    formatMessage(isMexican ? 'MX_App_Name_Long' : 'App_Name_Long'),
    formatMessage(isMexican ? 'MX_Full_Address_Line' : 'Regular_Full_Address_Line'),
  ]
  // `activityPages` returns at least one group, so `firstPage` exists even without accounts. An
  // account with 600 transactions gives groups of 250, 250 and 100. Each group brings its own
  // footer, because `fixed` repeats an element just on the sheets of the page that holds it.
  const [firstPage, ...morePages] = activityPages(accountsMapping.values()).map((accounts) => (
    <>
      <AccountActivity {...{ accounts, accountsMapping, colour, data }} />
      <PdfText fixed style={{ ...footer, left: margin }}>
        {`${fullNameOf(data.user)} · ${period}`}
      </PdfText>
      <PageNumber style={{ ...footer, right: margin }} />
    </>
  ))

  return (
    <PdfDocumentIntl
      isTolvanaLicensee={isTolvanaLicensee}
      messages={messages}
      morePages={morePages}
      pageSize={data.user.addressCountryCode === 'US' ? 'LETTER' : 'A4'}
      style={page}
      titleID="global.Account_Statement"
    >
      <SingleLine style={letterhead}>
        <Logo appId={metadata.appId} fill={colour} height={28} />
        <View style={{ alignItems: 'flex-end' }}>
          <TextIntl id="global.Account_Statement" style={{ fontSize: 16, fontWeight: 700 }} />
          <PdfText style={{ fontSize: 10, marginTop: 4 }}>{period}</PdfText>
        </View>
      </SingleLine>
      <SingleLine style={windowLine}>
        <View style={{ width: 240 }}>
          <PdfText style={{ ...detail, fontSize: 6, marginBottom: 5 }}>{sender.join(', ')}</PdfText>
          <PdfText style={{ fontSize: 10, lineHeight: 1.35 }}>{addressee(data.user)}</PdfText>
        </View>
        <View style={{ ...detail, lineHeight: 1.5, width: 190 }}>
          <TextIntl
            id="global.{label}: {value}"
            values={{ label: formatMessage('global.Account_ID'), value: data.user.email }}
          />
          <PdfText style={{ marginTop: 6 }}>{contacts(formatMessage)}</PdfText>
        </View>
      </SingleLine>
      <AccountSummary accountsMapping={accountsMapping} colour={colour} />
      <TextIntl id="Statement_Days" style={{ ...detail, marginTop: 6 }} />
      {firstPage}
    </PdfDocumentIntl>
  )
}
