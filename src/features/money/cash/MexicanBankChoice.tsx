import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { BankIcon } from '../../../ui/controls/icons'

/** Pesos are sent from the bank itself, so nothing is left to choose or to type; we only tell how. */
export const mexicanBankRoute = '/wallet/instructions/deposit/currency/MXN'

export const MexicanBankChoice = () => (
  <ButtonLink startIcon={<BankIcon />} to={mexicanBankRoute}>
    <FormattedMessage id="global.Add from my bank" />
  </ButtonLink>
)
