/*
 * Runs the two calls that can end an initiated transfer, accepting it or cancelling it, and
 * decides when a second factor is asked for. Confirming either submits at once or opens the code
 * dialog, which submits after verification. Success and card processor failures lead to the
 * receipt; a cancellation leads back.
 */
import { useContext, useState } from 'react'
import { TRANS_STATE } from '../../../contract/enumerations'
import type { AccountTransaction } from '../../../contract/records'
import type { ErrorDetails } from '../../../contract/ValidatedError'
import { EventsContext, MetadataContext } from '../../app/contexts/contexts'
import { APP_ID_OBRIN } from '../../locale/editions/appIds'
import { useGoBack } from '../../ui/controls/useGoBack'
import { useLocation } from '../../ui/pages/router'
import { expressRouteReverse } from '../../ui/pages/routes'
import { SecondFactorContext } from '../flow/SecondFactor'
import { useMoneyCall } from '../flow/useMoneyCall'
import { pageWalletSendMoneyOrderRoute } from './sendMoneyPages'
import { acceptTransfer, cancelTransfer } from './transferCalls'

/** From here on Obrin wants a code, in whatever currency. */
const secondFactorAmount = 5000

/** After one of these the transfer is over; the host has cancelled it. */
const cardProcessorErrorKeys = ['galileo error', 'externalFundsUnavailable', 'DebitCardVelocityIssue']

/** Confirms a transfer, with a second factor for a large one, or cancels it. */
export function useConfirmTransfer(transaction: AccountTransaction) {
  const events = useContext(EventsContext)
  const { appId } = useContext(MetadataContext)
  const { isVerified, markVerified } = useContext(SecondFactorContext)
  const [, navigate] = useLocation()
  const goBack = useGoBack()
  const [isAskingForCode, setAskingForCode] = useState(false)

  // Replaces the confirm step in the history and hands the error, if there is one, to the receipt
  // as history state.
  const showOrder = (error?: ErrorDetails) =>
    navigate(expressRouteReverse(pageWalletSendMoneyOrderRoute, { transID: transaction.transID }), {
      replace: true,
      state: error,
    })

  const confirmation = useMoneyCall({
    name: 'wallet.send-money',
    values: transaction,
    send: acceptTransfer,
    success: 'wallet.send-money.confirm.success',
    // Wrapped so that no argument of the callback can be taken for an error.
    onSuccess: () => showOrder(),
    onRefusal: (key, error) => {
      // The host can ask for a code even where needsCode did not, for instance for an amount of
      // 100.
      if (key === 'highRiskUser') {
        setAskingForCode(true)
        return true
      }
      // False leaves the refusal unhandled here; true marks it as dealt with.
      if (!cardProcessorErrorKeys.includes(key)) return false
      // The local copy still says initiated, so it is marked as cancelled through an event.
      // Navigation waits for onUpdate, by which the receipt finds the new state.
      const cancelled = { ...transaction, transStateID: TRANS_STATE.CANCELED_FROM_INITIATED }
      events.next({
        name: 'wallet.transaction.update',
        data: { transactions: [cancelled] },
        onUpdate: () => showOrder(error.details[0]),
      })
      return true
    },
  })

  const cancellation = useMoneyCall({
    name: 'wallet.send-money',
    values: transaction,
    send: cancelTransfer,
    success: 'wallet.send-money.cancel.success',
    onSuccess: goBack,
  })

  // The sign is dropped because a transfer may be negative: -5000 gives 5000 and needs a code,
  // -4999.99 does not. Once verified, the user is not asked here again.
  const needsCode =
    appId === APP_ID_OBRIN && !isVerified && Math.abs(transaction.amount) >= secondFactorAmount
  return {
    isAskingForCode,
    errorText: confirmation.generalErrorText() ?? cancellation.generalErrorText(),
    // Drops an old cancellation error, which would otherwise show whenever the confirmation has
    // none.
    confirm: () => {
      cancellation.clearErrors()
      if (needsCode) setAskingForCode(true)
      else void confirmation.submit()
    },
    // Submits directly instead of calling confirm: needsCode still holds the value of this render,
    // so confirm would open the dialog again.
    confirmWithCode: () => {
      markVerified()
      setAskingForCode(false)
      void confirmation.submit()
    },
    // Also serves the dialog's Cancel, so it closes that first. A confirmation error left standing
    // would hide one from the cancellation, as errorText prefers it.
    cancel: () => {
      setAskingForCode(false)
      confirmation.clearErrors()
      void cancellation.submit()
    },
  }
}
