import { TRANS_STATE, TRANS_SUB_TYPE, TRANS_TYPE } from '../../../../contract/enumerations'
import type { MessageId } from '../../../../contract/MessageId'
import type { AccountTransaction } from '../../../../contract/records'

type Kind = Pick<AccountTransaction, 'transStateID' | 'transSubTypeID' | 'transTypeID'>

const nameIn = (table: Readonly<Record<string, number>>, id: number | null) =>
  Object.keys(table).find((name) => table[name] === id)

const typePart = ({ transSubTypeID, transTypeID }: Kind) => {
  const isDirectDeposit =
    transTypeID === TRANS_TYPE.DEPOSIT && transSubTypeID === TRANS_SUB_TYPE.DIRECT_DEPOSIT
  return transTypeID === TRANS_TYPE.CARD || isDirectDeposit
    ? nameIn(TRANS_SUB_TYPE, transSubTypeID)
    : nameIn(TRANS_TYPE, transTypeID)
}

/** The id of the sentence that says what happened, such as "Trans_Row_COMPLETE_TRANSFER". */
export const transactionRowMessageId = (transaction: Kind) => {
  const { transStateID } = transaction
  const state =
    transStateID === TRANS_STATE.CANCELED_FROM_INITIATED ? 'CANCELED' : nameIn(TRANS_STATE, transStateID)
  return `Trans_Row_${state}_${typePart(transaction)}`
}

const rowsByState: Readonly<Record<number, MessageId>> = {
  [TRANS_STATE.COMPLETE]: 'Trans_Row_Complete',
  [TRANS_STATE.PENDING]: 'Trans_Row_Pending',
  [TRANS_STATE.REJECTED]: 'Trans_Row_Rejected',
  [TRANS_STATE.CANCELED]: 'Trans_Row_Canceled',
  [TRANS_STATE.INITIATED]: 'Trans_Row_Initiate',
  [TRANS_STATE.CANCELED_FROM_INITIATED]: 'Trans_Row_Canceled_From_Initiate',
}

/** The sentence for types that have none of their own, such as a deposit that the bank has rejected. */
export const generalRowMessageId = ({ transStateID }: Kind) =>
  rowsByState[transStateID] ?? 'Trans_Row_Pending'
