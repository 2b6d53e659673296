import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { ButtonLink } from '../../ui/controls/ButtonLink'
import { BankIcon } from '../../ui/controls/icons'
import { MessagePanel } from '../../ui/controls/MessagePanel'
import type { Path } from '../../ui/pages/Path'
import { useLocation } from '../../ui/pages/router'
import { andReturnTo } from './afterLinking'

/** For users who need a linked bank and have none. After linking one, they return to this page. */
export function LinkBankButton() {
  const [path] = useLocation()
  return (
    <MessagePanel
      icon={<BankIcon />}
      actions={
        <ButtonLink to={andReturnTo(path as Path, '/wallet/banks/link/plaid')} variant="contained">
          <FormattedMessage id="global.Link your bank account" />
        </ButtonLink>
      }
    >
      <FormattedMessage id="global.No banks have been added yet" />
    </MessagePanel>
  )
}
