import { CARD_EVENT, TRANS_STATE, TRANS_TYPE } from '../../../../contract/enumerations'
import type { MessageId } from '../../../../contract/MessageId'
import type { AccountTransaction } from '../../../../contract/records'

const { CARD, ...plainTypes } = TRANS_TYPE

/** How a transaction's state is called; one that we don't know is not done yet. */
export const transStateTextId = (transStateID: number): MessageId => {
  const state = Object.values(TRANS_STATE).find((known) => known === transStateID)
  return `constants.transState.${state ?? TRANS_STATE.PENDING}`
}

/** How a kind of transaction is called. What happens on a card is named by the event alone. */
export const transTypeTextId = ({
  transSubTypeID,
  transTypeID,
}: Pick<AccountTransaction, 'transSubTypeID' | 'transTypeID'>): MessageId => {
  const type = Object.values(plainTypes).find((known) => known === transTypeID)
  if (type) return `constants.transType.${type}`
  const event = Object.values(CARD_EVENT).find((known) => known === transSubTypeID)
  return event ? `constants.transType.${CARD}.${event}` : 'global.Transaction'
}
