import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { LinkText } from './LinkText'

interface Props {
  readonly textId?: 'Contact_Customer_Support' | 'Contact_Support'
}

/** For the end of a sentence that tells users to contact support. */
export const SupportLink = ({ textId = 'Contact_Support' }: Props) => (
  <LinkText to="/help/contact-us">
    <FormattedMessage id={textId} />
  </LinkText>
)
