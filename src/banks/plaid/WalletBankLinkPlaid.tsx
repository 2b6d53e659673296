/*
 * Decides what someone who wants to link a bank gets to see. The checks run in order: a return
 * from the bank is redirected to the linking page, users outside the US get a message, and then
 * the configured script decides between Plaid and trial deposits.
 */
import { useContext } from 'react'
import { useSearch } from 'wouter'
import { isUserInUS } from '../../../contract/isUserInUS'
import { ConfigContext, UserContext } from '../../app/contexts/contexts'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { BankIcon } from '../../ui/controls/icons'
import { MessagePanel } from '../../ui/controls/MessagePanel'
import { withSearch } from '../../ui/pages/Path'
import { Redirect, useLocation } from '../../ui/pages/router'
import { withPageDefaults } from '../../ui/pages/withPageDefaults'
import { PlaidLinkPanel } from './PlaidLinkPanel'

function WalletBankLinkPlaid() {
  const { script } = useContext(ConfigContext).plaid
  const user = useContext(UserContext)
  const [path] = useLocation()
  // Handed on whole by both redirects, or a `success_url` in it would be lost on the way.
  const search = useSearch()
  // Back from the bank, which has added where its user was.
  if (path === '/plaid-oauth') return <Redirect replace to={withSearch('/wallet/banks/link/plaid', search)} />
  if (!isUserInUS(user)) {
    return (
      <MessagePanel icon={<BankIcon />}>
        <FormattedMessage id="Bank_Link_Unavailable" />
      </MessagePanel>
    )
  }
  return script ? (
    <PlaidLinkPanel script={script} />
  ) : (
    <Redirect replace to={withSearch('/wallet/banks/link/trialDeposit', search)} />
  )
}

export default withPageDefaults()(WalletBankLinkPlaid)
