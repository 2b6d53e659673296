/*
 * Shows the questions and answers of the help page, grouped by subject. `questionCounts` sets the
 * order of the subjects and how many questions each has, and the ids of the texts are built from
 * the subject and a number that starts at 1. A question stays listed if the edition lacks what it
 * is about, and `isOffered` then only replaces its answer.
 */
import ListItem from '@mui/material/ListItem'
import ListItemText from '@mui/material/ListItemText'
import { useContext } from 'react'
import type { EditionMetadata } from '../../../../contract/pageConfig'
import { MetadataContext, UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { KnownText } from '../../../locale/messages/KnownText'
import { CollapsibleListItem } from '../../../ui/layout/CollapsibleListItem'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { HelpSection, HelpSections, type HelpSubject } from './HelpSection'

/** How many questions each subject has. */
const questionCounts = (countryCode: string): readonly (readonly [HelpSubject, number])[] => [
  // The last question is about transfers between Mexican banks.
  ['send_and_request_money', countryCode === 'MX' ? 5 : 4],
  ['accounts_and_debit_card', 4],
  ['balances_and_activity', 3],
  ['bill_payments', 2],
  ['convert_currencies', 2],
  ['settings', 4],
  ['login_and_security', 7],
]

/** Whether the edition has what the question is about. */
const isOffered = (metadata: EditionMetadata, subject: HelpSubject, number: number) => {
  switch (subject) {
    case 'accounts_and_debit_card':
      // Question 1 keeps its answer without a debit card. Questions 2 to 4 then show the text of
      // `faqs.not_offered.answer`.
      return metadata.canHaveDebitCard || number === 1
    case 'bill_payments':
      return !metadata.disablePayBills
    case 'convert_currencies':
      return !metadata.hasOnlyCash
    default:
      // The subjects without a case are offered in every edition, and so is one added later until
      // it gets a case here.
      return true
  }
}

function HelpFaqsMain() {
  const metadata = useContext(MetadataContext)
  // The country changes only the first subject: `MX` gives five questions there and 27 in all,
  // other codes give 26.
  const { address } = useContext(UserContext)
  return (
    <HelpSections>
      {questionCounts(address.countryCode).map(([subject, count]) => (
        <HelpSection key={subject} subject={subject}>
          {Array.from({ length: count }, (_, index) => index + 1).map((number) => (
            <CollapsibleListItem
              key={number}
              nested={
                <ListItem component="div" sx={{ whiteSpace: 'pre-wrap' }}>
                  {isOffered(metadata, subject, number) ? (
                    <KnownText id={`faqs.${subject}.${number}.answer`} otherwise="" />
                  ) : (
                    <FormattedMessage id="faqs.not_offered.answer" />
                  )}
                </ListItem>
              }
            >
              <ListItemText primary={<KnownText id={`faqs.${subject}.${number}.question`} otherwise="" />} />
            </CollapsibleListItem>
          ))}
        </HelpSection>
      ))}
    </HelpSections>
  )
}

export default withPageDefaults({ userAuthentication: null })(HelpFaqsMain)
