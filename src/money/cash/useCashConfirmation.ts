import { useContext, useState } from 'react'
import { PARTNER_TYPE, TRANS_SUB_TYPE } from '../../../contract/enumerations'
import type { AccountTransaction } from '../../../contract/records'
import { oneKeyError } from '../../../contract/ValidatedError'
import { westernUnionLargeAmount } from '../../../contract/westernUnionOptions'
import { useConfirmation } from '../flow/useConfirmation'
import { CashInput } from './CashInput'
import { cashCalls } from './cashCalls'
import type { CashFlow } from './cashFlows'

/** Confirms a deposit or withdrawal with whoever moves the money, and tells what that wants to be passed first. */
export function useCashConfirmation(flow: CashFlow, transaction: AccountTransaction) {
  const input = useContext(CashInput)
  const [isWithPartner, setWithPartner] = useState(false)
  const { accept, cancel } = cashCalls[flow.direction]
  const isBank = transaction.transSubTypeID === TRANS_SUB_TYPE.ACH
  const isWesternUnion = transaction.partnerTypeID === PARTNER_TYPE.WESTERN_UNION_OBRIN
  const confirmation = useConfirmation({
    name: flow.name,
    transaction,
    accept: async (...call) => {
      const { needsTransactionReason, transactionReason } = input.get().values
      if (needsTransactionReason && !transactionReason) {
        return { kind: 'refused', error: oneKeyError('transactionReason') }
      }
      input.setValues({ needsTransactionReason: false })
      setWithPartner(!isBank)
      const outcome = await accept(transactionReason ? { transactionReason } : {})(...call)
      setWithPartner(false)
      return outcome
    },
    cancel,
    needsAgreement: isBank || isWesternUnion,
    needsCode: isWesternUnion && transaction.amount >= westernUnionLargeAmount,
    onRefusal: (key) => {
      const needsTransactionReason = key === 'needsTransactionReason'
      if (needsTransactionReason) input.setValues({ needsTransactionReason })
      return needsTransactionReason
    },
  })
  return { confirmation, isWithPartner }
}
