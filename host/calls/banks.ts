/** Removes linked bank accounts and paycards, and activates paycards. */

import { LINKED_ACCOUNT_STATUS } from '../../contract/enumerations.ts'
import { changeLinkedAccount, removeLinkedAccount } from '../money/linkedAccounts.ts'
import type { UserRecord } from '../records/Records.ts'
import { refuse } from '../transport/Refusal.ts'
import type { SignedInCall, SignedInCalls } from '../transport/restCalls.ts'

/**
 * Searches just the list it is given, so a paycard's id is not found among the banks, nor the
 * other way round.
 */
const linkedAccount = (list: UserRecord['banks'], userBankID: number) =>
  list.find((account) => account.userBankID === userBankID) ?? refuse('accountId')

/**
 * Serves both DELETE calls, which differ in the list and in the name of the path parameter.
 */
const remove = ({ body, host, path }: SignedInCall, list: UserRecord['banks'], parameter: string) => {
  const account = linkedAccount(list, path.integer(parameter))
  // The body must repeat the id from the path; if they differ, nothing is removed.
  if (body.integer('accountId') !== account.userBankID) refuse('accountId')
  return removeLinkedAccount(host, account)
}

export const banksCalls: SignedInCalls = {
  'DELETE /server/wallet/account/:bankID': (call) => remove(call, call.user.banks, 'bankID'),
  'DELETE /server/wallet/paycard/:payCardID': (call) => remove(call, call.user.payCards, 'payCardID'),

  'POST /server/wallet/account/paycard/activate': ({ body, host, user }) => {
    const payCard = linkedAccount(user.payCards, body.integer('userBankID'))
    if (payCard.accountStatus === LINKED_ACCOUNT_STATUS.LINKED) return payCard
    // Only INACTIVE becomes LINKED. A card already linked was returned above, and other states are
    // refused. Once LINKED, the card also passes linkedBank for bank transfers.
    if (payCard.accountStatus !== LINKED_ACCOUNT_STATUS.INACTIVE) refuse('accountId')
    return changeLinkedAccount(host, payCard, LINKED_ACCOUNT_STATUS.LINKED)
  },
}
