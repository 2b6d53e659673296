/*
 * Builds the two blocks of text at the top of a statement, the user's address and the support
 * contacts, as lines joined by line breaks.
 */
import type { MessageId } from '../../../../contract/MessageId'
import type { StatementData } from '../../../../contract/StatementData'

const joined = (separator: string, ...texts: readonly string[]) => texts.filter(Boolean).join(separator)

export const fullNameOf = ({ name1, name2, name3, name4 }: StatementData['user']) =>
  joined(' ', name1, name2, name3, name4)

/** Name and address, one line each, as on an envelope. */
export const addressee = (user: StatementData['user']) => {
  // Empty parts leave no stray separators. "San Antonio", "TX" and "78207" become "San Antonio TX
  // 78207", and the country code then follows after a comma.
  const locality = joined(' ', user.addressLocality, user.addressRegion, user.addressPostcode)
  return joined(
    '\n',
    fullNameOf(user),
    ...[user.addressLine1, user.addressLine2, user.addressLine3, user.addressLine4],
    joined(', ', locality, user.addressCountryCode),
  )
}

/** Where users can ask questions, one line each. Some editions have no cards. */
export const contacts = (formatMessage: (id: MessageId) => string) => {
  // If this text is empty, both lines about cards are left out.
  const cardEmail = formatMessage('Support_Email_Debit')
  return [
    formatMessage('global.Questions_about_your_accounts'),
    `${formatMessage('global.Call_us_at')} ${formatMessage('Support_Phone')}`,
    ...(cardEmail
      ? [
          formatMessage('global.Need_help_with_your_debit_card'),
          `${formatMessage('global.Email_us_at')} ${cardEmail}`,
        ]
      : []),
  ].join('\n')
}
