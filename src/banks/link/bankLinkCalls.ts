/*
 * Finds a bank by its routing number and links an account, each with a REST call that sends
 * credentials. A failed outcome is passed on as it is, and an answer that lacks the expected field
 * becomes 'unanswered', so a 'done' from here comes with a usable value.
 */
import type { UserBank } from '../../../contract/records'
import { type Outcome, outcomeOf } from '../../app/services/outcomeOf'
import { request } from '../../app/services/request'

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

/** Gives the name of the bank that has this routing number. */
export const findBank = async (baseUrl: string, routingNum: string): Promise<Outcome<string>> => {
  // Encoded, so a slash or question mark in the input stays within its path segment.
  const path = `/server/wallet/account/bank/${encodeURIComponent(routingNum)}`
  const outcome = await outcomeOf<{ customerName?: string } | null>(
    request
      .get(baseUrl + path)
      .timeout(timeout)
      .withCredentials(),
  )
  if (outcome.kind !== 'done') return outcome
  const name = outcome.value?.customerName
  return name ? { kind: 'done', value: name } : { kind: 'unanswered' }
}

/** Links the bank, which then waits for the proof that it is the user's own. */
export const linkBank = async (
  baseUrl: string,
  bank: LinkRequest & { readonly customerName: string },
  requestID: string,
): Promise<Outcome<UserBank>> => {
  const outcome = await outcomeOf<UserBank | null>(
    request
      .post(`${baseUrl}/server/wallet/account`)
      .requestID(requestID)
      .timeout(timeout)
      .send(bank)
      .withCredentials(),
  )
  if (outcome.kind !== 'done') return outcome
  // A missing or zero `userBankID` counts as no answer, even though the request itself went
  // through.
  return outcome.value?.userBankID ? { kind: 'done', value: outcome.value } : { kind: 'unanswered' }
}
