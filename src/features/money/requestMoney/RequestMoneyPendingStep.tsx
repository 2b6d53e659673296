import { useContext } from 'react'
import type { AccountTransaction } from '../../../../contract/records'
import { UserContext } from '../../../core/contexts/contexts'
import { formatMoney } from '../../../locale/formats/formatMoney'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormattingLocale } from '../../../locale/messages/MessagesContext'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { useGoBack } from '../../../ui/controls/useGoBack'
import { useLeaveFlow } from '../../../ui/pages/flow/FlowContext'
import { useLocation } from '../../../ui/pages/router'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { availableIn } from '../../accounts/balances/AvailableBalance'
import { FactRow } from '../../accounts/receipt/factRows'
import { Receipt } from '../../accounts/receipt/Receipt'
import { TransferReceiptRows } from '../../accounts/receipt/transferFacts'
import { withTransaction } from '../../accounts/transactions/withTransaction'
import { ConfirmFrame } from '../flow/ConfirmFrame'
import { OrderDoneButton } from '../flow/OrderDoneButton'
import { cancelRequest } from './requestMoneyCalls'
import { pageWalletRequestMoneyRejectRoute } from './requestMoneyPages'
import { usePendingRequest } from './usePendingRequest'

interface Props {
  readonly transaction: AccountTransaction
}

/** Shows the payer's balance after the payment, or the current balance if it is too low. */
function PayerBalanceRow({ transaction }: Props) {
  const locale = useFormattingLocale()
  const { accounts } = useContext(UserContext)
  const { accountID, amount, currencyCode } = transaction
  const account = accounts.find((one) => one.accountID === accountID)
  const balance = availableIn(account, currencyCode)
  const rest = balance + amount
  return rest < 0 ? (
    <FactRow label="global.Balance" value={formatMoney(locale, balance, currencyCode)} />
  ) : (
    <FactRow label="Balance_After_Payment" value={formatMoney(locale, rest, currencyCode)} />
  )
}

/** The requester sees that the request is pending, and can cancel it. The payer can accept or reject it. */
function RequestMoneyPending({ transaction }: Props) {
  const user = useContext(UserContext)
  const leave = useLeaveFlow()
  const goBack = useGoBack()
  const [, navigate] = useLocation()
  const confirmation = usePendingRequest(transaction, cancelRequest)
  const { transID } = transaction
  const isPayer = transaction.amount < 0
  const showRejection = () =>
    navigate(expressRouteReverse(pageWalletRequestMoneyRejectRoute, { transID }), { replace: true })

  return (
    <ConfirmFrame
      confirmation={confirmation}
      onBack={goBack}
      onCancel={isPayer ? showRejection : () => confirmation.cancel(leave)}
      cancelId={isPayer ? 'global.Reject' : 'global.Cancel'}
      next={
        isPayer ? (
          <StepperNextButton id="accept" onClick={confirmation.confirm}>
            <FormattedMessage id="global.Accept" />
          </StepperNextButton>
        ) : (
          <OrderDoneButton />
        )
      }
    >
      <Receipt id="wallet-request-money-order" transaction={transaction} user={user}>
        <TransferReceiptRows transaction={transaction} user={user} />
        {isPayer && <PayerBalanceRow transaction={transaction} />}
      </Receipt>
    </ConfirmFrame>
  )
}

export const RequestMoneyPendingStep = withTransaction(RequestMoneyPending)
