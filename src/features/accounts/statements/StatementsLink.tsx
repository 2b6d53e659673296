import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ButtonLink } from '../../../ui/controls/ButtonLink'

/** For the app bar of pages where users look for statements. */
export const StatementsLink = () => (
  <ButtonLink color="info" to="/user/statements" sx={{ mr: -2 }}>
    <FormattedMessage id="global.Statements" />
  </ButtonLink>
)
