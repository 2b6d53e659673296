/*
 * Lists the ways to reach support: one or two e-mail addresses and, outside Mexico, phone numbers
 * with two notes below them. The addresses and numbers come from the messages, just as the labels
 * do. `ContactUsMain` decides which kinds of rows appear, `CallRows` chooses the numbers and
 * whether they can be called from here, and `ContactRow` turns a contact into a link.
 */
import Card from '@mui/material/Card'
import ListItem from '@mui/material/ListItem'
import ListItemIcon from '@mui/material/ListItemIcon'
import ListItemText from '@mui/material/ListItemText'
import Typography from '@mui/material/Typography'
import { useContext } from 'react'
import type { MessageId } from '../../../../contract/MessageId'
import { ConfigContext, MetadataContext, UserContext } from '../../../core/contexts/contexts'
import { isPhoneShell } from '../../../core/services/shell'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { MailIcon, PhoneIcon } from '../../../ui/controls/icons'
import { IconWithText } from '../../../ui/layout/IconWithText'
import { ListItemLink } from '../../../ui/layout/ListItemLink'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'

interface ContactProps {
  readonly labelId: MessageId
  /** An e-mail address, or a phone number as people write it, with spaces and hyphens. */
  readonly contact: string
}

function ContactRow({ contact, labelId }: ContactProps) {
  // An `@` makes a `mailto:` link. Anything else is taken as a number, of which the link keeps
  // only digits and plus signs: "+1 800-555-0100" becomes `tel:+18005550100`, while the row shows
  // it as written.
  const isMail = contact.includes('@')
  return (
    <ListItemLink href={isMail ? `mailto:${contact}` : `tel:${contact.replace(/[^\d+]/g, '')}`}>
      <IconWithText
        icon={isMail ? <MailIcon /> : <PhoneIcon />}
        text={<FormattedMessage id={labelId} />}
        detail={contact}
      />
    </ListItemLink>
  )
}

function CallRows() {
  const { isHelpedByPhone } = useContext(MetadataContext)
  const formatMessage = useFormatMessage()
  const phone = formatMessage('Support_Phone')
  // Checked before the platform, so these two numbers are links in a browser too.
  if (isHelpedByPhone) {
    return (
      <>
        <ContactRow labelId="global.Globe User Call Us" contact={phone} />
        <ContactRow
          labelId="global.Smart User Call Us"
          contact={formatMessage('Obrin_Support_Alternate_Phone')}
        />
      </>
    )
  }
  if (isPhoneShell) return <ContactRow labelId="global.Call Us" contact={phone} />
  // A browser may be unable to make a call, so the number is only shown.
  return (
    <ListItem>
      <ListItemIcon>
        <PhoneIcon />
      </ListItemIcon>
      <ListItemText primary={<FormattedMessage id="global.Call Us With Number" />} />
    </ListItem>
  )
}

function ContactUsMain() {
  const { countryGuess } = useContext(ConfigContext)
  const { address } = useContext(UserContext)
  const formatMessage = useFormatMessage()
  const cardEmail = formatMessage('Support_Email_Debit')
  // The message doubles as a switch. Without an `@` in it, there is no second address and the
  // first row gets the other label.
  const hasCardEmail = cardEmail.includes('@')
  // Either sign of Mexico is enough: with an address in `US` but a guess of `MX`, both the numbers
  // and the notes below are left out.
  const hasPhone = address.countryCode !== 'MX' && countryGuess !== 'MX'
  return (
    <>
      <Card component="ul" sx={{ m: 0, p: 0 }}>
        <ContactRow
          labelId={hasCardEmail ? 'Email_Us_General' : 'global.Email Us'}
          contact={formatMessage('Support_Email')}
        />
        {hasCardEmail && <ContactRow labelId="Email_Us_Debit" contact={cardEmail} />}
        {hasPhone && <CallRows />}
      </Card>
      {hasPhone && (
        <Typography color="textSecondary" variant="body2" sx={{ px: 2, pt: 2 }}>
          <FormattedMessage id="global.Support Availability" />
          <br />
          <FormattedMessage id="global.Carrier Rates" />
        </Typography>
      )}
    </>
  )
}

export default withPageDefaults({ userAuthentication: null })(ContactUsMain)
