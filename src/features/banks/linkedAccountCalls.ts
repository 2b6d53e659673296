import type { UserBank } from '../../../contract/records'
import { type Outcome, outcomeOf } from '../../core/services/outcomeOf'
import { type ApiRequest, request } from '../../core/services/request'
import type { LinkedAccountKind } from './linkedAccountKinds'

/** The host answers each of these calls with the changed account. An answer without an account counts as lost. */
export const changedAccount = async (call: ApiRequest): Promise<Outcome<UserBank>> => {
  const outcome = await outcomeOf<UserBank | null>(call)
  if (outcome.kind !== 'done') return outcome
  return outcome.value?.userBankID ? { kind: 'done', value: outcome.value } : { kind: 'unanswered' }
}

export const removeAccount = (
  address: LinkedAccountKind['address'],
  { id, userID }: UserBank,
  requestID: string,
) =>
  changedAccount(
    request.delete(`${address}/${id}`).requestID(requestID).send({ accountId: id, userId: userID }),
  )

export const activatePayCard = (payCard: UserBank, requestID: string) => {
  const { accountType, userBankID, userID } = payCard
  return changedAccount(
    request
      .post('/server/wallet/account/paycard/activate')
      .requestID(requestID)
      .timeout(10_000)
      .send({ accountType, userBankID, userId: userID }),
  )
}
