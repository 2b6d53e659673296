import type { UserBank } from '../../../contract/records'
import { type Outcome, outcomeOf } from '../../app/services/outcomeOf'
import { request } from '../../app/services/request'

export interface VerifyRequest {
  readonly accountId: number
  readonly userId: number
  readonly verifyAmount1: number
  readonly verifyAmount2: number
}

/** Proves with the amounts of the two trial deposits that the bank account is the user's own. */
export const verifyBank = async (
  baseUrl: string,
  amounts: VerifyRequest,
  requestID: string,
): Promise<Outcome<UserBank>> => {
  const outcome = await outcomeOf<UserBank | null>(
    request
      .put(`${baseUrl}/server/wallet/account/${amounts.accountId}/verify`)
      .requestID(requestID)
      .send(amounts)
      .withCredentials(),
  )
  if (outcome.kind !== 'done') return outcome
  return outcome.value?.userBankID ? { kind: 'done', value: outcome.value } : { kind: 'unanswered' }
}
