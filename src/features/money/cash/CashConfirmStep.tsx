/*
 * Lets the user check a cash transaction and then confirm it, cancel it or go back. The body is a
 * partner notice, a form for the reason, or the facts of the transaction, in this order of
 * priority. useCashConfirmation holds the state of the request, and its gate opens the agreement
 * or the code dialog. The typed reason lives in the CashInput store, not in this component.
 */
import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { type ComponentType, useContext } from 'react'
import { PARTNER_TYPE } from '../../../../contract/enumerations'
import type { AccountTransaction } from '../../../../contract/records'
import { MetadataContext, UserContext } from '../../../core/contexts/contexts'
import { useStore } from '../../../core/services/useStore'
import { websiteOrigin } from '../../../core/services/websiteOrigin'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { AuthorizationDialog } from '../../../ui/controls/AuthorizationDialog'
import { LinkText } from '../../../ui/controls/LinkText'
import { useGoBack } from '../../../ui/controls/useGoBack'
import { DividerRow } from '../../../ui/layout/DividerRow'
import { RowsContainer } from '../../../ui/layout/RowsContainer'
import { useLeaveFlow } from '../../../ui/pages/flow/FlowContext'
import { userAgreementOf } from '../../../ui/pages/userAgreementOf'
import { TransactionAccountRow } from '../../accounts/receipt/AccountRow'
import { FactRow, NameRow } from '../../accounts/receipt/factRows'
import { AmountRow, FeeRow, ThirdPartyChargesRow, TotalRow } from '../../accounts/receipt/moneyRows'
import { waitsAtCounter } from '../../accounts/transactions/waitsAtCounter'
import { withTransaction } from '../../accounts/transactions/withTransaction'
import { MFAVerifyDialog } from '../../auth/security/MFAVerifyDialog'
import { PartnerNotice } from '../../partners/PartnerNotice'
import { ConfirmFrame } from '../flow/ConfirmFrame'
import { OrderDoneButton } from '../flow/OrderDoneButton'
import type { OrderRowsProps } from '../flow/OrderFrame'
import { CashInput } from './CashInput'
import type { CashFlow } from './cashFlows'
import { useCashConfirmation } from './useCashConfirmation'
import { OtherPersonRow } from './westernUnion/OtherPersonRow'
import { TransactionReasonForm } from './westernUnion/TransactionReasonForm'

interface Props {
  readonly flow: CashFlow
  /** Shows where the money comes from or goes to. */
  readonly Facts: ComponentType<OrderRowsProps>
  /**
   * withTransaction supplies it, so Omit takes it out of the props that a caller has to pass.
   */
  readonly transaction: AccountTransaction
}

/** Shows a deposit or withdrawal before the user confirms it. */
export const CashConfirmStep = withTransaction<Omit<Props, 'transaction'>>(function CashConfirmStep({
  Facts,
  flow,
  transaction,
}: Props) {
  const goBack = useGoBack()
  // Cancel ends with this function and leaves the whole flow, while Back ends with goBack.
  const leave = useLeaveFlow()
  const metadata = useContext(MetadataContext)
  const user = useContext(UserContext)
  const isAtCounter = transaction.transactionLocation !== null
  const isWesternUnion = transaction.partnerTypeID === PARTNER_TYPE.WESTERN_UNION_OBRIN
  // This is read from the transaction itself, not from the state of the confirmation. It decides
  // whether Back cancels and whether the done button appears.
  const isConfirmed = waitsAtCounter(transaction)
  const input = useContext(CashInput)
  const { needsTransactionReason, transactionReason } = useStore(input).values
  const { confirmation, isWithPartner } = useCashConfirmation(flow, transaction)
  // The gate is a single value, so at most one of the two dialogs is open. Both answer it in the
  // same way: pass if the user agrees or is verified, close if the user cancels.
  const { close, errorText, gate, pass } = confirmation
  // The fee and the third-party charges stand above the divider and the total below it. The
  // charges appear only for a Western Union withdrawal, but the other person's row appears for its
  // deposits too. The user's name and the arrival row need a transaction location.
  const facts = (
    <>
      <AmountRow isHeadline transaction={transaction} />
      <RowsContainer>
        <FeeRow isMath transaction={transaction} />
        {isWesternUnion && flow.direction === 'withdraw' && (
          <ThirdPartyChargesRow transaction={transaction} />
        )}
        <DividerRow />
        <TotalRow transaction={transaction} />
        <TransactionAccountRow transaction={transaction} />
      </RowsContainer>
      <RowsContainer>
        <Typography component="h2" variant="h5" sx={{ pb: 0.5 }}>
          <FormattedMessage id={flow.texts.method} />
        </Typography>
        {isAtCounter && <NameRow user={user} />}
        {isWesternUnion && <OtherPersonRow transaction={transaction} />}
        <Facts transaction={transaction} user={user} />
        {isAtCounter && <FactRow label="Arrival" value={<FormattedMessage id={flow.texts.atCounter} />} />}
      </RowsContainer>
    </>
  )
  // The error shows at the field only while the reason is empty. Once the user types "Rent",
  // errorText becomes false, even if the confirmation still holds the old error.
  const reason = (
    <TransactionReasonForm
      field={{
        name: 'transactionReason',
        value: transactionReason,
        onChange: (value) => input.setValues({ transactionReason: value }),
        errorText: !transactionReason && errorText,
      }}
      onSubmit={confirmation.confirm}
    />
  )
  // While a reason is needed, the frame gets a copy of the confirmation without its error and
  // refusal, because the field shows the error instead. Back cancels a withdrawal that isn't
  // confirmed yet and passes goBack along. For a deposit, or a transaction that already waits at
  // the counter, it only goes back. Cancel calls confirmation.cancel in all these cases. The
  // agreement link uses US if the user's country code is missing or empty.
  return (
    <ConfirmFrame
      confirmation={
        needsTransactionReason ? { ...confirmation, errorText: null, isRefused: false } : confirmation
      }
      onBack={() => (flow.direction === 'deposit' || isConfirmed ? goBack() : confirmation.cancel(goBack))}
      next={isConfirmed && <OrderDoneButton />}
      onCancel={() => confirmation.cancel(leave)}
    >
      {isWithPartner ? <PartnerNotice /> : needsTransactionReason ? reason : facts}
      <AuthorizationDialog open={gate === 'agreement'} onAgree={pass} onCancel={close}>
        <FormattedMessage id={flow.texts.agreement} />
        {/* Opens a new tab: leaving this page would cancel the transaction. */}
        <Box sx={{ mt: 1.5 }}>
          <LinkText
            href={websiteOrigin(metadata) + userAgreementOf(user.address.countryCode || 'US')}
            target="_blank"
          >
            <FormattedMessage id="global.User_Agreement" />
          </LinkText>
        </Box>
      </AuthorizationDialog>
      <MFAVerifyDialog open={gate === 'code'} onVerified={pass} onCancel={close} />
    </ConfirmFrame>
  )
})
