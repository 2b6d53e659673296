/** Links bank accounts through Plaid. The host also answers the calls that would go to Plaid itself. */

import { randomUUID } from 'node:crypto'
import { LINKED_ACCOUNT_STATUS } from '../../contract/enumerations.ts'
import { isUserInUS } from '../../contract/isUserInUS.ts'
import { addLinkedAccount, requireNewBank } from '../money/linkedAccounts.ts'
import { plaidBankOf, plaidBanks } from '../plaid/plaidBanks.ts'
import { type Mutations, signedInUser } from '../transport/graphqlCalls.ts'
import { refuse } from '../transport/Refusal.ts'
import type { OpenCalls } from '../transport/restCalls.ts'

/**
 * A linking passes through two tokens, both kept in `plaidLinkings`. `BankLinkPlaidInit` issues
 * the first for a signed-in user in the US. The open calls ask for that token and for no sign-in,
 * and `POST /plaid/accounts` swaps it for a second one that also holds the chosen account.
 * `BankLinkPlaidConfirm` takes the second token once and adds the account as linked.
 */
export const plaidMutations: Mutations = {
  BankLinkPlaidInit: (_: object, caller) => {
    const user = signedInUser(caller)
    if (!isUserInUS(user)) refuse('unavailableFeature')
    const token = randomUUID()
    caller.host.records.plaidLinkings.set(token, { userID: user.id })
    return { token }
  },

  BankLinkPlaidConfirm: ({ accountID, token }: { accountID: string; token: string }, caller) => {
    const { host } = caller
    const user = signedInUser(caller)
    const linking = host.records.plaidLinkings.get(token)
    const bank = plaidBankOf(accountID)
    // A token fresh from `BankLinkPlaidInit` has no `accountID` and fails here, even for its own
    // user.
    if (!bank || linking?.accountID !== accountID || linking.userID !== user.id) return refuse('invalidToken')
    // The token is spent before `requireNewBank` runs. If that throws, the user has to start again
    // with a new token.
    host.records.plaidLinkings.delete(token)

    const { account, name } = bank
    const linked = {
      ...account,
      userID: user.id,
      customerName: name,
      accountStatus: LINKED_ACCOUNT_STATUS.LINKED,
    }
    requireNewBank(host, linked)
    return { bank: addLinkedAccount(host, linked) }
  },
}

/** Calls that would go to Plaid's own host. */
export const openPlaidCalls: OpenCalls = {
  'GET /plaid/banks': ({ host, query }) => {
    // Only looks the token up, so the list can be fetched repeatedly before an account is chosen.
    if (!host.records.plaidLinkings.has(query.text('token'))) refuse('invalidToken')
    return { banks: plaidBanks.map(({ hasOwnPage, id, name }) => ({ hasOwnPage, id, name })) }
  },

  /** Called when the user has signed in at the bank and shares an account. */
  'POST /plaid/accounts': ({ body, host }) => {
    const { plaidLinkings } = host.records
    const linkToken = body.text('token')
    const { userID } = plaidLinkings.get(linkToken) ?? refuse('invalidToken')
    const token = randomUUID()
    // Removing the old token means that it can be swapped for an account only once.
    plaidLinkings.delete(linkToken)
    plaidLinkings.set(token, { userID, accountID: body.text('accountID') })
    return { token }
  },
}
