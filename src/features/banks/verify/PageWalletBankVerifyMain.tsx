import { useSearch } from 'wouter'
import { LINKED_ACCOUNT_STATUS } from '../../../../contract/enumerations'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { DoneNextButtonWrapper } from '../../../ui/controls/DoneNextButtonWrapper'
import { CheckIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import { pageDashboardTransactionsAllRoute } from '../../../ui/pages/dashboardRoutes'
import { withSearch } from '../../../ui/pages/Path'
import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { Redirect } from '../../../ui/pages/router'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { usePageAfterLinking } from '../afterLinking'
import { LinkedAccountsAnswer } from '../LinkedAccountsAnswer'
import { route } from './PageWalletBankVerify'
import { VerifyBankForm } from './VerifyBankForm'

/** Proves that a linked bank account is the user's own. */
function PageWalletBankVerifyMain() {
  const { bankID = '', complete } = useRouteParams()
  const pageAfter = usePageAfterLinking() ?? '/wallet/banks'
  const search = useSearch()
  if (complete) {
    return (
      <MessagePanel isResult icon={<CheckIcon />} actions={<DoneNextButtonWrapper to={pageAfter} />}>
        <FormattedMessage id="global.Bank_Account_Verification_Success" />
      </MessagePanel>
    )
  }
  return (
    <LinkedAccountsAnswer list="banks">
      {(banks) => {
        const bank = banks.find(({ id }) => id === Number(bankID))
        if (!bank) return <Redirect replace to={pageDashboardTransactionsAllRoute} />
        // Verified by this form, by another window, or by a call whose answer was lost.
        return bank.accountStatus === LINKED_ACCOUNT_STATUS.LINKED ? (
          <Redirect replace to={withSearch(expressRouteReverse(route, { bankID, complete: '1' }), search)} />
        ) : (
          <VerifyBankForm key={bank.id} bank={bank} pageAfter={pageAfter} />
        )
      }}
    </LinkedAccountsAnswer>
  )
}

export default withPageDefaults()(PageWalletBankVerifyMain)
