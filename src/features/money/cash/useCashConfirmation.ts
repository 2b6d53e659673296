/*
 * Prepares the confirmation of a created deposit or withdrawal for its page. The transaction's
 * type, partner and amount decide whether an agreement or a code is needed, which call accepts it
 * and which refusals end it. The reason for a transfer travels through the shared cash input: a
 * refusal sets the flag, and the next attempt must then bring a reason.
 */
import { useContext, useState } from 'react'
import { PARTNER_TYPE, TRANS_STATE, TRANS_SUB_TYPE } from '../../../../contract/enumerations'
import type { AccountTransaction } from '../../../../contract/records'
import { obrinCodeAmount } from '../../../../contract/terms'
import { oneKeyError } from '../../../../contract/ValidatedError'
import { UserContext } from '../../../core/contexts/contexts'
import { amountOf, grossTotalOf } from '../../accounts/receipt/sums'
import { waitsAtCounter } from '../../accounts/transactions/waitsAtCounter'
import { useConfirmation } from '../flow/useConfirmation'
import { sellBtsOrder } from './bts/btsCalls'
import { CashInput } from './CashInput'
import { cashCalls } from './cashCalls'
import type { CashFlow } from './cashFlows'
import { isPickUpFailure } from './pickUpFailures'

/** Confirms a deposit or withdrawal. Bank, partner and amount decide what the user has to do first. */
export function useCashConfirmation(flow: CashFlow, transaction: AccountTransaction) {
  const input = useContext(CashInput)
  const user = useContext(UserContext)
  const [isWithPartner, setWithPartner] = useState(false)
  const { accept, cancel } = cashCalls[flow.direction]
  const isBank = transaction.transSubTypeID === TRANS_SUB_TYPE.ACH
  const isBTS = transaction.partnerTypeID === PARTNER_TYPE.BTS
  const isWesternUnion = transaction.partnerTypeID === PARTNER_TYPE.WESTERN_UNION_OBRIN
  // A deposit is measured by its amount, a withdrawal by its gross total. A sum equal to
  // `obrinCodeAmount` already needs the code, because only a smaller one is exempt.
  const paidOf = flow.direction === 'deposit' ? amountOf : grossTotalOf
  const confirmation = useConfirmation({
    name: flow.name,
    transaction,
    accept: async (...call) => {
      const { needsTransactionReason, transactionReason } = input.get().values
      // Stops here without a call if the reason was asked for but is still empty. The error uses
      // the field's own key.
      if (needsTransactionReason && !transactionReason) {
        return { kind: 'refused', error: oneKeyError('transactionReason') }
      }
      input.setValues({ needsTransactionReason: false })
      // True only while the call runs, and never for a bank transfer.
      setWithPartner(!isBank)
      const send = isBTS ? sellBtsOrder(user) : accept(transactionReason ? { transactionReason } : {})
      const outcome = await send(...call)
      setWithPartner(false)
      return outcome
    },
    cancel,
    needsAgreement: isBank || isWesternUnion,
    endingOf: (key) => {
      // Every refusal by BTS ends the order.
      const isOver = isBTS
        ? key !== 'serverError' && !key.startsWith('transactionAlready')
        : isPickUpFailure(key)
      // Only a withdrawal can end this way. For a partner other than BTS, `overPayoutLimit`
      // cancels it, while a key outside `pickUpFailures` gives `undefined`.
      return flow.direction === 'withdraw' && isOver ? TRANS_STATE.CANCELED : undefined
    },
    // `paidOf` returns NaN if the sum can't be read. It may be large, so a code is needed.
    needsCode: isWesternUnion && !(paidOf(transaction) < obrinCodeAmount),
    isConfirmed: waitsAtCounter(transaction),
    onRefusal: (key) => {
      const needsTransactionReason = key === 'needsTransactionReason'
      // Other refusals leave the flag as it is, since `accept` has already cleared it before
      // sending.
      if (needsTransactionReason) input.setValues({ needsTransactionReason })
      return needsTransactionReason
    },
  })
  return { confirmation, isWithPartner }
}
