/** Opens and renames a user's additional accounts. */

import { isSameAccountName, maximalAccountNameLength } from '../../contract/accountNames.ts'
import { SUB_ACCOUNT_TYPE, SUB_ACCOUNT_TYPE_OPTIONS } from '../../contract/enumerations.ts'
import { limits } from '../../contract/terms.ts'
import { addAccount } from '../records/addAccount.ts'
import { shownAccount } from '../records/clientRecords.ts'
import { refuse, refuseAs } from '../transport/Refusal.ts'
import type { SignedInCall, SignedInCalls } from '../transport/restCalls.ts'
import { ownAccount, requireVerified } from './moneyCall.ts'

export const subaccountsCalls: SignedInCalls = {
  'POST /server/accounts/create': (call) => {
    const { body, host, user } = call
    const accountTypeID = body.integer('accountType')
    if (!SUB_ACCOUNT_TYPE_OPTIONS.includes(accountTypeID)) refuseAs(['accountType'], { type: 'any.only' })
    const accountName = newNameOf(call)
    requireVerified(call)
    // The debit card's account does not count.
    const held = host.records
      .accountsOf(user.id)
      .filter((one) => one.accountTypeID !== SUB_ACCOUNT_TYPE.DEBIT_CARD)
    if (held.length >= limits.accountsPerUser) refuse('accountLimitExceededError')

    const account = shownAccount(host.records, addAccount(host.records, user.id, accountTypeID, accountName))
    host.live.push(user.id, 'AccountCreated', [account])
    return account
  },

  'POST /server/accounts/update': (call) => {
    const { body, host, user } = call
    const account = ownAccount(call, body.integer('accountID'))
    if (!SUB_ACCOUNT_TYPE_OPTIONS.includes(account.accountTypeID)) refuse('unavailableFeature')
    const renamed = { ...account, accountName: newNameOf(call, account.accountID) }
    host.records.accounts.set(account.accountID, renamed)

    const shown = shownAccount(host.records, renamed)
    host.live.push(user.id, 'AccountRenamed', [shown])
    return shown
  },
}

/** Reads the requested name. Refuses one that another of the user's accounts has. */
const newNameOf = ({ body, host, user }: SignedInCall, accountID = 0) => {
  const name = body.optionalText('accountName')
  if (name === '') refuseAs(['accountName'], { type: 'any.empty' })
  if (name.length > maximalAccountNameLength) refuseAs(['accountName'], { type: 'string.max' })
  const others = host.records.accountsOf(user.id).filter((account) => account.accountID !== accountID)
  if (others.some(({ accountName }) => isSameAccountName(accountName, name))) refuse('isDuplicateAccountName')
  return name
}
