import type { User } from '../../../../../contract/records'
import { errorKeyOf, oneKeyError, serverError } from '../../../../../contract/ValidatedError'
import type { MoneyAnswer } from '../../../../core/services/AppEvent'
import type { Outcome } from '../../../../core/services/outcomeOf'
import { createTransaction } from '../../flow/createTransaction'
import type { TransactionCall } from '../../flow/updateTransaction'

/** In ms. */
const timeout = 30_000

/** Creates a withdrawal. If BTS refuses the amount, the limit is that of BTS and not of the chosen place. */
export const startBtsOrder = async (order: object, requestID: string) => {
  const outcome = await createTransaction('bts/salv', timeout)(order, requestID)
  const isOverLimit = outcome.kind === 'refused' && errorKeyOf(outcome.error) === 'overPayoutLimit'
  return isOverLimit ? { ...outcome, error: oneKeyError('overPayoutLimitBTS') } : outcome
}

/** Confirms a withdrawal. */
export const sellBtsOrder =
  (user: User): TransactionCall =>
  async (transaction, requestID): Promise<Outcome<MoneyAnswer>> => {
    const { btsSaleOrderOf, validateBtsSaleOrder } = await import('./btsOrders')
    const order = validateBtsSaleOrder(btsSaleOrderOf(transaction, user))
    // Nothing was sent, so the withdrawal is still open. `serverError` doesn't end it.
    if (order.error) return { kind: 'refused', error: serverError }
    return createTransaction('bts/sale', timeout)(order.value, requestID)
  }
