import type { MoneyAnswer } from '../../app/services/AppEvent'
import { outcomeOf } from '../../app/services/outcomeOf'
import { request } from '../../app/services/request'
import { createTransaction } from '../flow/createTransaction'
import type { TransactionCall } from '../flow/updateTransaction'

export interface CashRequest {
  readonly accountID: number
  readonly accountType: number
  readonly amount: number
  readonly currencyCode: string
  readonly partnerReference: number
  readonly subType: number
  readonly userId: number
}

/** In ms. */
const bankTimeout = 30_000
const acceptTimeout = 90_000

const withdraw = createTransaction<CashRequest>('withdraw', bankTimeout)

const updateCash =
  (path: string, timeout = 0): TransactionCall =>
  (baseUrl, { partnerTypeID, transID, userID }, requestID) =>
    outcomeOf<MoneyAnswer>(
      request
        .put(`${baseUrl}/server/wallet/${path}`)
        .requestID(requestID)
        .send({ ...(partnerTypeID && { partner: partnerTypeID }), transId: transID, userId: userID })
        .withCredentials()
        .timeout(timeout),
    )

export const cashCalls = {
  deposit: {
    initiate: createTransaction<CashRequest>('deposit', bankTimeout),
    accept: updateCash('deposit/accept', acceptTimeout),
    cancel: updateCash('deposit/cancel'),
  },
  withdraw: {
    // What goes out is a negative amount.
    initiate: (baseUrl: string, request: CashRequest, requestID: string) =>
      withdraw(baseUrl, { ...request, amount: -request.amount }, requestID),
    accept: updateCash('withdraw/accept', acceptTimeout),
    cancel: updateCash('withdraw/cancel'),
  },
}
