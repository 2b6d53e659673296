import Typography from '@mui/material/Typography'
import { useEffect, useState } from 'react'
import { TRANS_STATE, TRANS_TYPE } from '../../../../contract/enumerations'
import { longestNote } from '../../../../contract/inputLimits'
import type { AccountTransaction } from '../../../../contract/records'
import { formatMoney } from '../../../locale/formats/formatMoney'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormattingLocale } from '../../../locale/messages/MessagesContext'
import { HiddenSubmit } from '../../../ui/controls/HiddenSubmit'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { TextField } from '../../../ui/forms/TextField'
import { useLeaveFlow } from '../../../ui/pages/flow/FlowContext'
import { Redirect, useLocation } from '../../../ui/pages/router'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { useSubmitting } from '../../../ui/pages/VisitContext'
import { personOf } from '../../accounts/transactions/personOf'
import { withTransaction } from '../../accounts/transactions/withTransaction'
import { ConfirmFrame } from '../flow/ConfirmFrame'
import { loadRejectionCheck, rejectRequest } from './requestMoneyCalls'
import { pageWalletRequestMoneyPendingRoute } from './requestMoneyPages'
import { usePendingRequest } from './usePendingRequest'

const formId = 'wallet-request-money-reject'

/** Asks the payer to confirm the rejection, and for a reason that the requester will read. */
function RequestMoneyReject({ transaction }: { readonly transaction: AccountTransaction }) {
  const locale = useFormattingLocale()
  const [, navigate] = useLocation()
  const [message, setMessage] = useState('')
  useEffect(() => void loadRejectionCheck().catch(() => {}), [])
  const rejection = usePendingRequest(transaction, rejectRequest(message))
  const { amount, currencyCode, transID } = transaction
  const pendingPage = expressRouteReverse(pageWalletRequestMoneyPendingRoute, { transID })
  const values = {
    formattedAmount: formatMoney(locale, Math.abs(amount), currencyCode),
    handle: personOf(transaction),
    stateId: TRANS_STATE.REJECTED,
    typeId: TRANS_TYPE.MONEY_REQUEST,
  }

  return (
    <ConfirmFrame
      confirmation={rejection}
      onBack={() => navigate(pendingPage, { replace: true })}
      onCancel={useLeaveFlow()}
      next={
        <StepperNextButton type="submit" form={formId}>
          <FormattedMessage id="global.Reject" />
        </StepperNextButton>
      }
    >
      {amount > 0 && <Redirect replace to={pendingPage} />}
      <form
        id={formId}
        noValidate
        onSubmit={(event) => {
          event.preventDefault()
          rejection.cancel()
        }}
      >
        <Typography component="p" variant="h4" sx={{ py: 2 }}>
          <FormattedMessage id="global.Transaction_Confirm_Body" values={values} />
        </Typography>
        <TextField
          name="rejectionMessage"
          label="global.(Optional) Rejection Message"
          maxLength={longestNote}
          value={message}
          onChange={setMessage}
          disabled={useSubmitting()}
        />
        <HiddenSubmit />
      </form>
    </ConfirmFrame>
  )
}

export const RequestMoneyRejectStep = withTransaction(RequestMoneyReject)
