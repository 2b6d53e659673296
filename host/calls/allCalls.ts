import { clientCalls } from './client.ts'
import { contactsCalls, openContactsCalls } from './contacts.ts'
import { conversionsCalls } from './conversions.ts'
import { partnersCalls } from './partners.ts'
import { sendMoneyCalls } from './sendMoney.ts'
import { signInMutations } from './signIn.ts'
import { transactionListMutations, transactionListQueries } from './transactionLists.ts'
import { userQueries } from './users.ts'

/** Everything that the client can ask. A new group of calls is a module of this folder and a line or two here. */
export const allCalls = {
  open: { ...clientCalls, ...openContactsCalls },
  signedIn: { ...contactsCalls, ...conversionsCalls, ...partnersCalls, ...sendMoneyCalls },
  queries: { ...transactionListQueries, ...userQueries },
  mutations: { ...signInMutations, ...transactionListMutations },
}
