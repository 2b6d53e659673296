import { request } from '../../../core/services/request'
import { changedAccount } from '../linkedAccountCalls'

export interface VerifyRequest {
  readonly accountId: number
  readonly userId: number
  readonly verifyAmount1: number
  readonly verifyAmount2: number
}

/** Proves with the amounts of the two trial deposits that the bank account is the user's own. */
export const verifyBank = (amounts: VerifyRequest, requestID: string) =>
  changedAccount(
    request.put(`/server/wallet/account/${amounts.accountId}/verify`).requestID(requestID).send(amounts),
  )
