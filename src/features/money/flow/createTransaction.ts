import type { MoneyAnswer } from '../../app/services/AppEvent'
import { outcomeOf } from '../../app/services/outcomeOf'
import { request } from '../../app/services/request'

/**
 * Makes the call that begins a transaction: `createTransaction<ConvertRequest>('wallet/convert')`. No money moves before the user
 * confirms it. `timeout` is in ms, for each attempt.
 */
export const createTransaction =
  <Request extends object>(path: string, timeout = 0) =>
  (transaction: Request, requestID: string) =>
    outcomeOf<MoneyAnswer>(
      request.post(`/server/${path}`).requestID(requestID).send(transaction).timeout(timeout),
    )
