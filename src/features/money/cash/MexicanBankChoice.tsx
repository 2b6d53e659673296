import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { BankIcon } from '../../../ui/controls/icons'

/**
 * Users send pesos from their Mexican bank itself. There is nothing to choose or type, so this page only explains how.
 */
export const mexicanBankRoute = '/wallet/instructions/deposit/currency/MXN'

export const MexicanBankChoice = () => (
  <ButtonLink startIcon={<BankIcon />} to={mexicanBankRoute}>
    <FormattedMessage id="global.Add from my bank" />
  </ButtonLink>
)
