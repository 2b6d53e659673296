import { LINKED_ACCOUNT_STATUS } from '../../../contract/enumerations'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { CenteredSpinner } from '../../ui/controls/CenteredSpinner'
import { DoneNextButtonWrapper } from '../../ui/controls/DoneNextButtonWrapper'
import { CheckIcon } from '../../ui/controls/icons'
import { MessagePanel } from '../../ui/controls/MessagePanel'
import { pageDashboardTransactionsAllRoute } from '../../ui/pages/dashboardRoutes'
import { useRouteParams } from '../../ui/pages/RouteParamsContext'
import { Redirect } from '../../ui/pages/router'
import { expressRouteReverse } from '../../ui/pages/routes'
import { withPageDefaults } from '../../ui/pages/withPageDefaults'
import { useUserBanks } from '../useUserBanks'
import { route } from './PageWalletBankVerify'
import { VerifyBankForm } from './VerifyBankForm'

/** Proves that a linked bank account is the user's own. */
function PageWalletBankVerifyMain() {
  const { bankID = '', complete } = useRouteParams()
  return complete ? (
    <MessagePanel icon={<CheckIcon />} actions={<DoneNextButtonWrapper to="/wallet/banks" />}>
      <FormattedMessage id="global.Bank_Account_Verification_Success" />
    </MessagePanel>
  ) : (
    <UnverifiedBank key={bankID} bankID={bankID} />
  )
}

/** Follows the bank's own record: it may be verified in another window, or by a call whose answer got lost. */
function UnverifiedBank({ bankID }: { readonly bankID: string }) {
  const { banks, isLoading } = useUserBanks()
  const bank = banks.find(({ id }) => id === Number(bankID))
  if (bank?.accountStatus === LINKED_ACCOUNT_STATUS.LINKED) {
    return <Redirect replace to={expressRouteReverse(route, { bankID, complete: '1' })} />
  }
  if (bank) return <VerifyBankForm bank={bank} />
  return isLoading ? <CenteredSpinner /> : <Redirect replace to={pageDashboardTransactionsAllRoute} />
}

export default withPageDefaults()(PageWalletBankVerifyMain)
