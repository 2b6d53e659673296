import type { UserInfo } from '../../contract/UserInfo.ts'
import type { SignedInCalls } from '../transport/restCalls.ts'
import { ownTransaction, shownMoney } from './moneyCall.ts'

export const partnersCalls: SignedInCalls = {
  /** What partners print on their receipts about the user. */
  'GET /server/user/userInfo': ({ host, user }): UserInfo => {
    const card = host.records.identityCards.get(user.id)
    return { userIdTypeDesc: card?.type ?? '', IdNumber: card?.number ?? '' }
  },

  /** Where the user's cash orders stand at the partners. */
  'GET /server/wallet/transactions/3p': ({ host, query, user }) => {
    const asked = JSON.parse(query.text('transactions')) as { transID: number }[]
    return shownMoney(
      host.records,
      asked.map(({ transID }) => ownTransaction(host, user.id, transID)),
    )
  },
}
