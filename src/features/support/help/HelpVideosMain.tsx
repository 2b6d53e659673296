/*
 * Shows the how-to videos grouped by subject. Addresses from the config are paired by position
 * with the fixed table of questions, and those pairs are then rendered as one collapsible section
 * per subject, with a link for each video.
 */
import { useContext } from 'react'
import { ConfigContext } from '../../../core/contexts/contexts'
import { KnownText } from '../../../locale/messages/KnownText'
import { PlayIcon } from '../../../ui/controls/icons'
import { useOpenInPhone } from '../../../ui/controls/useOpenInPhone'
import { IconWithText } from '../../../ui/layout/IconWithText'
import { ListItemLink } from '../../../ui/layout/ListItemLink'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { HelpSection, HelpSections, type HelpSubject } from './HelpSection'

/** The questions that have a video, in the order of `helpVideos`. */
const questions: readonly (readonly [HelpSubject, number])[] = [
  ['send_and_request_money', 1],
  ['send_and_request_money', 2],
  ['accounts_and_debit_card', 2],
  ['accounts_and_debit_card', 3],
  ['bill_payments', 1],
  ['convert_currencies', 1],
  ['login_and_security', 2],
]

function HelpVideosMain() {
  const { helpVideos } = useContext(ConfigContext)
  const openInPhone = useOpenInPhone()
  // The index is all that joins the two lists, so reordering just one of them puts videos under
  // the wrong questions. Addresses after the seventh have no question and are ignored.
  const videos = questions.flatMap(([subject, number], index) => {
    const href = helpVideos[index]
    // A missing or empty address drops its question without moving the others: if only the third
    // is filled, the result is number 2 of accounts_and_debit_card alone.
    return href ? [{ href, number, subject }] : []
  })
  return (
    <HelpSections>
      {[...new Set(videos.map(({ subject }) => subject))].map((subject) => (
        <HelpSection key={subject} subject={subject}>
          {videos
            .filter((video) => video.subject === subject)
            .map(({ href, number }) => (
              <ListItemLink key={number} href={href} onClick={openInPhone}>
                <IconWithText
                  icon={<PlayIcon />}
                  text={<KnownText id={`faqs.${subject}.${number}.question`} otherwise="" />}
                />
              </ListItemLink>
            ))}
        </HelpSection>
      ))}
    </HelpSections>
  )
}

export default withPageDefaults({ userAuthentication: null })(HelpVideosMain)
