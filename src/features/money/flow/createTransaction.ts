import type { MoneyAnswer } from '../../../core/services/AppEvent'
import { outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'

/**
 * Returns a function that creates a transaction: `createTransaction<ConvertRequest>('wallet/convert')`. No money moves
 * until the user confirms it. `timeout` is in ms, for each attempt.
 */
export const createTransaction =
  <Request extends object>(path: string, timeout = 30_000) =>
  (transaction: Request, requestID: string) =>
    outcomeOf<MoneyAnswer>(
      request.post(`/server/${path}`).requestID(requestID).send(transaction).timeout(timeout),
    )
