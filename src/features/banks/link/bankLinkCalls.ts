import { type Outcome, outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'
import { changedAccount } from '../linkedAccountCalls'

export interface BankNumbers {
  readonly accountNumber: string
  readonly accountType: number
  readonly confirmAccountNumber: string
  readonly routingNum: string
}

export interface LinkRequest extends BankNumbers {
  readonly userId: number
}

const timeout = 30_000

/** Returns the name of the bank that has this routing number. */
export const findBank = async (routingNum: string): Promise<Outcome<string>> => {
  const outcome = await outcomeOf<{ customerName?: string } | null>(
    request.get(`/server/wallet/account/bank/${encodeURIComponent(routingNum)}`).timeout(timeout),
  )
  if (outcome.kind !== 'done') return outcome
  const name = outcome.value?.customerName
  return name ? { kind: 'done', value: name } : { kind: 'unanswered' }
}

/** Links the bank account. The user must then prove that it is their own (`verifyBank`). */
export const linkBank = (bank: LinkRequest & { readonly customerName: string }, requestID: string) =>
  changedAccount(request.post('/server/wallet/account').requestID(requestID).timeout(timeout).send(bank))
