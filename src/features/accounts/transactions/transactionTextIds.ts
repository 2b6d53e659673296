import { CARD_EVENT, TRANS_STATE, TRANS_TYPE } from '../../../../contract/enumerations'
import type { MessageId } from '../../../../contract/MessageId'
import type { AccountTransaction } from '../../../../contract/records'

const { CARD, ...plainTypes } = TRANS_TYPE

/** The text for a transaction's state. An unknown state is shown as pending. */
export const transStateTextId = (transStateID: number): MessageId => {
  const state = Object.values(TRANS_STATE).find((known) => known === transStateID)
  return `constants.transState.${state ?? TRANS_STATE.PENDING}`
}

/** The role of the other person. In a request, "from" could also mean the person who asks for the money. */
export const personLabelId = ({
  amount,
  transTypeID,
}: Pick<AccountTransaction, 'amount' | 'transTypeID'>): MessageId => {
  if (transTypeID === TRANS_TYPE.MONEY_REQUEST) return amount > 0 ? 'Payer' : 'Payee'
  return amount > 0 ? 'global.From' : 'global.To'
}

/** The text for a transaction's type. For the debit card, this is only the event. */
export const transTypeTextId = ({
  transSubTypeID,
  transTypeID,
}: Pick<AccountTransaction, 'transSubTypeID' | 'transTypeID'>): MessageId => {
  const type = Object.values(plainTypes).find((known) => known === transTypeID)
  if (type) return `constants.transType.${type}`
  const event = Object.values(CARD_EVENT).find((known) => known === transSubTypeID)
  return event ? `constants.transType.${CARD}.${event}` : 'global.Transaction'
}
