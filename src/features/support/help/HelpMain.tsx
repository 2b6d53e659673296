/*
 * Lists the ways to get help as menu rows that link to pages under /help. The rows for FAQs and
 * contact are unconditional, while those for videos and tickets depend on values read from the
 * metadata and config contexts.
 */
import Card from '@mui/material/Card'
import { useContext } from 'react'
import { ConfigContext, MetadataContext } from '../../../core/contexts/contexts'
import { ContactIcon, EditIcon, HelpIcon, PlayIcon } from '../../../ui/controls/icons'
import { MenuRow } from '../../../ui/layout/MenuRow'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'

function HelpMain() {
  // When this is set, both the video row and the ticket row are hidden, however many videos the
  // config has.
  const { isHelpedByPhone } = useContext(MetadataContext)
  const { helpVideos } = useContext(ConfigContext)
  return (
    <Card component="ul" sx={{ m: 0, p: 0 }}>
      <MenuRow icon={<HelpIcon />} textId="global.Browse Help FAQs" to="/help/browse-faqs" />
      {!isHelpedByPhone && helpVideos.length > 0 && (
        <MenuRow icon={<PlayIcon />} textId="global.How-To Videos" to="/help/howto-videos" />
      )}
      {!isHelpedByPhone && (
        <MenuRow icon={<EditIcon />} textId="global.Submit a Help Ticket" to="/help/submit-ticket" />
      )}
      <MenuRow icon={<ContactIcon />} textId="global.Contact Us" to="/help/contact-us" />
    </Card>
  )
}

export default withPageDefaults({ userAuthentication: null })(HelpMain)
