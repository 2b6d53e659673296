import { clientCalls } from './client.ts'
import { contactsCalls, openContactsCalls } from './contacts.ts'
import { conversionsCalls } from './conversions.ts'
import { idScanMutations } from './idScan.ts'
import { oauthMutations, oauthQueries } from './oauth.ts'
import { openOnboardingCalls } from './onboarding.ts'
import { partnersCalls } from './partners.ts'
import { openPasswordCalls, passwordCalls, passwordMutations } from './passwords.ts'
import { pinMutations } from './pin.ts'
import { secondFactorMutations } from './secondFactor.ts'
import { sendMoneyCalls } from './sendMoney.ts'
import { signInCalls, signInMutations } from './signIn.ts'
import { signUpMutations } from './signUp.ts'
import { transactionListMutations, transactionListQueries } from './transactionLists.ts'
import { userQueries } from './users.ts'

/** Everything that the client can ask. A new group of calls is a module of this folder and a line or two here. */
export const allCalls = {
  open: {
    ...clientCalls,
    ...openContactsCalls,
    ...openOnboardingCalls,
    ...openPasswordCalls,
    ...signInCalls,
  },
  signedIn: {
    ...contactsCalls,
    ...conversionsCalls,
    ...partnersCalls,
    ...passwordCalls,
    ...sendMoneyCalls,
  },
  queries: { ...oauthQueries, ...transactionListQueries, ...userQueries },
  mutations: {
    ...idScanMutations,
    ...oauthMutations,
    ...passwordMutations,
    ...pinMutations,
    ...secondFactorMutations,
    ...signInMutations,
    ...signUpMutations,
    ...transactionListMutations,
  },
}
