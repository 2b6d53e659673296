import type { UserAccount } from '../../../../contract/records'
import { type Outcome, outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'
import type { NewAccount } from './accountDraft'

export interface CreateRequest extends NewAccount {
  readonly userId: number
}

export interface RenameRequest {
  readonly accountID: number
  readonly accountName: string
  readonly isDuplicateAccountName: boolean
  readonly userId: number
}

/** The host answers both calls with the changed account. An answer without an account counts as lost. */
const accountCall =
  <Request extends object>(path: 'create' | 'update') =>
  async (account: Request, requestID: string): Promise<Outcome<UserAccount>> => {
    const outcome = await outcomeOf<UserAccount | null>(
      request.post(`/server/accounts/${path}`).requestID(requestID).send(account),
    )
    if (outcome.kind !== 'done') return outcome
    return outcome.value?.accountID ? { kind: 'done', value: outcome.value } : { kind: 'unanswered' }
  }

export const createAccount = accountCall<CreateRequest>('create')
export const renameAccount = accountCall<RenameRequest>('update')
