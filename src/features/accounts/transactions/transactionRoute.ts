import { TRANS_STATE, TRANS_SUB_TYPE, TRANS_TYPE } from '../../../../contract/enumerations'
import type { AccountTransaction } from '../../../../contract/records'
import type { Path } from '../../../ui/pages/Path'
import type { Route } from '../../../ui/pages/Route'
import { expressRouteReverse } from '../../../ui/pages/routes'

/** The first part of a flow's URLs. */
type FlowBase<One = Route> = One extends `${infer Base}/id/:transID/confirm` ? Base : never

const flowBases: Readonly<Record<number, FlowBase>> = {
  [TRANS_TYPE.WITHDRAWAL]: '/wallet/withdraw',
  [TRANS_TYPE.DEPOSIT]: '/wallet/deposit',
  [TRANS_TYPE.CURRENCY_CONVERSION]: '/wallet/convert',
  [TRANS_TYPE.ACCOUNT_TRANSFER]: '/wallet/subaccount/transfer',
  [TRANS_TYPE.TRANSFER]: '/wallet/send-money',
  [TRANS_TYPE.MONEY_REQUEST]: '/wallet/request-money',
  [TRANS_TYPE.BILL_PAY]: '/wallet/pay-bills',
}

type CardEvent<One = Route> = One extends `/wallet/debit-card/${infer Event}/id/:transID/order`
  ? Event
  : never

const cardEvents: Readonly<Record<number, CardEvent>> = {
  [TRANS_SUB_TYPE.DEBIT_CARD_ACH_REVERSAL]: 'ach-reversal',
  [TRANS_SUB_TYPE.DEBIT_CARD_ADJUSTMENT]: 'adjustment',
  [TRANS_SUB_TYPE.DEBIT_CARD_BILL_PAYMENT]: 'bill-payment',
  [TRANS_SUB_TYPE.DEBIT_CARD_CHECK]: 'check',
  [TRANS_SUB_TYPE.DEBIT_CARD_DEPOSIT]: 'deposit',
  [TRANS_SUB_TYPE.DEBIT_CARD_HOLD]: 'hold',
  [TRANS_SUB_TYPE.DEBIT_CARD_FEE]: 'fee',
  [TRANS_SUB_TYPE.DEBIT_CARD_APPLICATION_FEE]: 'fee',
  [TRANS_SUB_TYPE.DEBIT_CARD_FEE_REVERSAL]: 'fee-reversal',
  [TRANS_SUB_TYPE.DEBIT_CARD_PURCHASE]: 'purchase',
  [TRANS_SUB_TYPE.DEBIT_CARD_TRANSFER]: 'transfer',
  [TRANS_SUB_TYPE.DEBIT_CARD_WITHDRAWAL]: 'withdrawal',
}

type Kind = Pick<AccountTransaction, 'transID' | 'transStateID' | 'transSubTypeID' | 'transTypeID'>

/**
 * The page of a transaction: the one where the user decides about it, or its receipt. Null for types without a page.
 */
export const transactionRoute = ({
  transID,
  transStateID,
  transSubTypeID,
  transTypeID,
}: Kind): Path | null => {
  if (transTypeID === TRANS_TYPE.MONEY_REQUEST && transStateID === TRANS_STATE.PENDING) {
    return expressRouteReverse('/wallet/request-money/id/:transID/pending', { transID })
  }
  const flowBase = flowBases[transTypeID]
  if (flowBase) {
    const step = transStateID === TRANS_STATE.INITIATED ? 'confirm' : 'order'
    return expressRouteReverse(`${flowBase}/id/:transID/${step}`, { transID })
  }
  if (transTypeID === TRANS_TYPE.ADJUSTMENT) {
    return expressRouteReverse('/wallet/adjustment/id/:transID/order', { transID })
  }
  const event = transTypeID === TRANS_TYPE.CARD && transSubTypeID !== null && cardEvents[transSubTypeID]
  return event ? expressRouteReverse(`/wallet/debit-card/${event}/id/:transID/order`, { transID }) : null
}

/** The receipt, even of a transaction that still waits. */
export const receiptRoute = (transaction: Kind) =>
  transactionRoute({ ...transaction, transStateID: TRANS_STATE.COMPLETE })
