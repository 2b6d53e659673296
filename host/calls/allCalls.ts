/*
 * Joins the calls of the topic modules into the one object from which the host answers. It keeps
 * four groups apart: calls open to everyone, calls that need a signed-in user, queries and
 * mutations. The joining happens once, when this module is loaded, and each group passes through
 * together, which also compares its names with those of the groups joined before. A clash
 * therefore shows at the start and not when a call arrives.
 */
import { accountClosureCalls } from './accountClosure.ts'
import { accountTransfersCalls } from './accountTransfers.ts'
import { bankLinkingCalls } from './bankLinking.ts'
import { banksCalls } from './banks.ts'
import { billersCalls } from './billers.ts'
import { billPayCalls } from './billPay.ts'
import { billPaymentsCalls } from './billPayments.ts'
import { cashCountersCalls } from './cashCounters.ts'
import { chatMutations, chatQueries } from './chat.ts'
import { clientCalls } from './client.ts'
import { contactsCalls, openContactsCalls } from './contacts.ts'
import { conversionsCalls } from './conversions.ts'
import { debitCardMutations } from './debitCard.ts'
import { depositsCalls } from './deposits.ts'
import { emailAddressCalls, emailAddressMutations, openEmailAddressCalls } from './emailAddress.ts'
import { identityDocumentsMutations } from './identityDocuments.ts'
import { idScanMutations } from './idScan.ts'
import { mobileNumberCalls, mobileNumberMutations } from './mobileNumber.ts'
import { notificationsCalls } from './notifications.ts'
import { oauthMutations, oauthQueries } from './oauth.ts'
import { openOnboardingCalls } from './onboarding.ts'
import { partnersCalls } from './partners.ts'
import { openPasswordCalls, passwordCalls, passwordMutations } from './passwords.ts'
import { pinMutations } from './pin.ts'
import { placesCalls } from './places.ts'
import { openPlaidCalls, plaidMutations } from './plaid.ts'
import { profileCalls } from './profile.ts'
import { requestMoneyCalls } from './requestMoney.ts'
import { secondFactorMutations } from './secondFactor.ts'
import { sendMoneyCalls } from './sendMoney.ts'
import { signInCalls, signInMutations } from './signIn.ts'
import { signUpMutations } from './signUp.ts'
import { statementsCalls } from './statements.ts'
import { subaccountsCalls } from './subaccounts.ts'
import { ticketsCalls } from './tickets.ts'
import { transactionListMutations, transactionListQueries } from './transactionLists.ts'
import { userQueries } from './users.ts'
import { westernUnionCashOutCalls } from './westernUnionCashOut.ts'
import { westernUnionDepositsCalls } from './westernUnionDeposits.ts'
import { withdrawalsCalls } from './withdrawals.ts'

/**
 * Shared by all uses of together, so a name must be unique across the four groups and not just
 * within one. A path that is both open and for signed-in users stops the start, and so does a
 * query named like a mutation.
 */
const names = new Set<string>()

/** Joins groups of calls. Two calls with the same name stop the start, because one of them would never be called. */
const together = <Calls extends object>(...groups: readonly Calls[]): Calls => {
  // Collects the names before the groups are merged, because afterwards a repeated name would have
  // left only one entry. Groups with the calls a and b, c give a, b, c. A name written twice
  // inside one module's object can't be noticed here, since the object already holds only the last
  // one.
  for (const name of groups.flatMap(Object.keys)) {
    // Must come before the name is added, or each name would clash with itself. Listing the same
    // group twice fails here too.
    if (names.has(name)) throw new Error(`Two calls are named "${name}"`)
    names.add(name)
  }
  // Copies into a new object, so the modules' own groups stay unchanged. The order of the groups
  // doesn't matter for the result, because no two of them share a name.
  return Object.assign({}, ...groups)
}

/** All calls that the host answers. A new group of calls is a module in this folder and a line or two here. */
export const allCalls = {
  open: together(
    clientCalls,
    openContactsCalls,
    openEmailAddressCalls,
    openOnboardingCalls,
    openPasswordCalls,
    openPlaidCalls,
    signInCalls,
  ),
  signedIn: together(
    banksCalls,
    bankLinkingCalls,
    billersCalls,
    billPayCalls,
    billPaymentsCalls,
    accountClosureCalls,
    accountTransfersCalls,
    cashCountersCalls,
    contactsCalls,
    conversionsCalls,
    depositsCalls,
    emailAddressCalls,
    mobileNumberCalls,
    notificationsCalls,
    partnersCalls,
    passwordCalls,
    placesCalls,
    profileCalls,
    requestMoneyCalls,
    sendMoneyCalls,
    statementsCalls,
    subaccountsCalls,
    ticketsCalls,
    westernUnionCashOutCalls,
    westernUnionDepositsCalls,
    withdrawalsCalls,
  ),
  queries: together(chatQueries, oauthQueries, transactionListQueries, userQueries),
  mutations: together(
    chatMutations,
    debitCardMutations,
    emailAddressMutations,
    identityDocumentsMutations,
    idScanMutations,
    mobileNumberMutations,
    oauthMutations,
    passwordMutations,
    pinMutations,
    plaidMutations,
    secondFactorMutations,
    signInMutations,
    signUpMutations,
    transactionListMutations,
  ),
}
