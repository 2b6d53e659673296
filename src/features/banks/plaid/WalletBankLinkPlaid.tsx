import { useContext, useEffect } from 'react'
import { useSearch } from 'wouter'
import { isUserInUS } from '../../../../contract/isUserInUS'
import { ConfigContext, UserContext } from '../../../core/contexts/contexts'
import { persistentStorage } from '../../../core/services/persistentStorage'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { BankIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import { withSearch } from '../../../ui/pages/Path'
import { addressBefore, Redirect, useLocation } from '../../../ui/pages/router'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { PlaidLinkPanel } from './PlaidLinkPanel'

const linkingPage = '/wallet/banks/link/plaid'

/**
 * The bank's own sign-in returns to this page, with an `oauth_state_id`. If the user left from the linking page, go
 * back to that page in the history, so that the history doesn't have it twice.
 */
function WayBackFromBank() {
  const search = useSearch()
  const stateID = new URLSearchParams(search).get('oauth_state_id')
  const before = addressBefore()
  const wasLeftHere = stateID && before && new URL(before).pathname === linkingPage
  useEffect(() => {
    if (!wasLeftHere) return
    let isLeft = false
    void persistentStorage.set('oauth_state_id', stateID).then(() => isLeft || history.back())
    return () => {
      isLeft = true
    }
  }, [stateID, wasLeftHere])
  return wasLeftHere ? null : <Redirect replace to={withSearch(linkingPage, search)} />
}

function WalletBankLinkPlaid() {
  const { script } = useContext(ConfigContext).plaid
  const user = useContext(UserContext)
  const [path] = useLocation()
  const search = useSearch()
  if (path === '/plaid-oauth') return <WayBackFromBank />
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
