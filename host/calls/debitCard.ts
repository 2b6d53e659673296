/** Lets a user request a debit card, and follow the state of the request. */

import { ACCOUNT_STATUS, KYC_STATUS, SUB_ACCOUNT_TYPE } from '../../contract/enumerations.ts'
import { isUserInUS } from '../../contract/isUserInUS.ts'
import { changeCard, photosWanted } from '../cards/cardIssuer.ts'
import { accountOfType } from '../money/movements.ts'
import { addAccount } from '../records/addAccount.ts'
import { shownAccount } from '../records/clientRecords.ts'
import { type Mutations, signedInUser } from '../transport/graphqlCalls.ts'
import { refuse, refuseAs } from '../transport/Refusal.ts'
import { refuseBirthDate } from '../transport/refuseBirthDate.ts'

interface CardRequest {
  readonly address: string
  readonly dob: number
  readonly ssn: string
  readonly userId: number
}

const { DEBIT_CARD } = SUB_ACCOUNT_TYPE

export const debitCardMutations: Mutations = {
  /** A user can have only one card. A second request, perhaps from another window, gets the state of the first one. */
  RequestDebitCard: ({ address, dob, ssn, userId }: CardRequest, caller) => {
    const { edition, host, url } = caller
    const { live, records } = host
    const user = signedInUser(caller, userId)
    if (!edition.metadata.canHaveDebitCard || !isUserInUS(user)) refuse('unavailableFeature')
    const known = accountOfType(records, user.id, DEBIT_CARD)
    if (known && known.accountStatusID !== ACCOUNT_STATUS.PENDING) {
      return { account: shownAccount(records, known) }
    }
    const { line1, postcode } = user.address
    if (!line1 || !address.startsWith(line1) || !address.endsWith(postcode)) refuse('addressError')
    refuseBirthDate(new Date(dob), 'dateOfBirth')
    if (!/^\d{9}$/.test(ssn)) refuseAs(['socialSecurityNumber'], { type: 'string.length' })

    if (known) return { account: changeCard(host, known, photosWanted(url)) }
    const card = { ...addAccount(records, user.id, DEBIT_CARD), ...photosWanted(url) }
    records.accounts.set(card.accountID, card)
    const account = shownAccount(records, card)
    live.push(user.id, 'AccountCreated', [account])
    return { account }
  },

  RequestDebitCardPoll: ({ retry, userId }: { retry: boolean; userId: number }, caller) => {
    const { host, url } = caller
    const user = signedInUser(caller, userId)
    const card = accountOfType(host.records, user.id, DEBIT_CARD) ?? refuse('unavailableFeature')
    const isRefused =
      card.accountStatusID === ACCOUNT_STATUS.REJECTED || card.kycStatusInt === KYC_STATUS.FAILURE
    return {
      account:
        retry && isRefused ? changeCard(host, card, photosWanted(url)) : shownAccount(host.records, card),
    }
  },
}
