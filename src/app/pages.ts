import * as PageActivity from '../accounts/activity/PageActivity'
import * as PageBanksAndTransactions from '../accounts/activity/PageBanksAndTransactions'
import * as PageWalletArchivedTransactions from '../accounts/activity/PageWalletArchivedTransactions'
import * as PageWalletBalances from '../accounts/balances/PageWalletBalances'
import * as PageLegalCasesDashboard from '../accounts/cases/PageLegalCasesDashboard'
import * as PageDashboard from '../accounts/dashboard/PageDashboard'
import * as PageUserStatements from '../accounts/statements/PageUserStatements'
import { subaccountPages } from '../accounts/subaccounts/subaccountPages'
import { forgotPasswordPages } from '../auth/forgotPassword/forgotPasswordPages'
import { lockPages } from '../auth/lock/lockPages'
import * as PageUserOAuthGrantImplicit from '../auth/oauth/PageUserOAuthGrantImplicit'
import { onboardingPages } from '../auth/onboarding/onboardingPages'
import { pinPages } from '../auth/pin/pinPages'
import { resetPasswordPages } from '../auth/resetPassword/resetPasswordPages'
import { securityPages } from '../auth/security/securityPages'
import * as PageUserSignIn from '../auth/signIn/PageUserSignIn'
import { signUpPages } from '../auth/signUp/signUpPages'
import * as PageSplash from '../auth/splash/PageSplash'
import * as PageWalletBankLink from '../banks/link/PageWalletBankLink'
import { linkedAccountPages } from '../banks/linkedAccountPages'
import * as PageWalletPayCardLink from '../banks/paycardRequest/PageWalletPayCardLink'
import { plaidPages } from '../banks/plaid/plaidPages'
import * as PageWalletBankVerify from '../banks/verify/PageWalletBankVerify'
import { payBillsPages } from '../billpay/payBillsPages'
import { cardOrderPages } from '../cards/orders/cardOrderPages'
import { cardRequestPages } from '../cards/request/cardRequestPages'
import { documentPages } from '../identity/documents/documentPages'
import { legalPages } from '../legal/legalPages'
import * as PageWalletAdjustmentOrder from '../money/adjustment/PageWalletAdjustmentOrder'
import { convertPages } from '../money/convert/convertPages'
import { depositPages } from '../money/deposit/depositPages'
import { requestMoneyPages } from '../money/requestMoney/requestMoneyPages'
import { sendMoneyPages } from '../money/sendMoney/sendMoneyPages'
import { subAccountTransferPages } from '../money/transfer/subAccountTransferPages'
import { withdrawPages } from '../money/withdraw/withdrawPages'
import { emailPages } from '../profile/email/emailPages'
import { phonePages } from '../profile/phone/phonePages'
import { profilePages } from '../profile/profilePages'
import { chatPages } from '../support/chat/chatPages'
import { helpPages } from '../support/help/helpPages'
import * as PageNotFound from '../ui/pages/notFound/PageNotFound'
import type { PageDefinition, PageRedirect } from '../ui/pages/PageDefinition'
import { makeRouteTable } from '../ui/pages/routes'
import * as PageStart from './PageStart'

/** Every page of the client. A new page joins here, and its address works. */
export const pagesList: readonly PageDefinition[] = [
  PageStart,
  PageUserSignIn,
  PageDashboard,
  PageLegalCasesDashboard,
  PageWalletBalances,
  PageActivity,
  PageWalletArchivedTransactions,
  PageBanksAndTransactions,
  PageWalletBankLink,
  PageWalletBankVerify,
  PageWalletPayCardLink,
  ...subaccountPages,
  ...linkedAccountPages,
  PageUserStatements,
  ...sendMoneyPages,
  ...requestMoneyPages,
  ...depositPages,
  ...withdrawPages,
  ...plaidPages,
  ...payBillsPages,
  ...cardOrderPages,
  ...cardRequestPages,
  PageWalletAdjustmentOrder,
  ...subAccountTransferPages,
  ...convertPages,
  ...onboardingPages,
  ...signUpPages,
  PageSplash,
  ...forgotPasswordPages,
  PageUserOAuthGrantImplicit,
  ...resetPasswordPages,
  ...lockPages,
  ...pinPages,
  ...securityPages,
  ...emailPages,
  ...profilePages,
  ...chatPages,
  ...helpPages,
  ...legalPages,
  ...documentPages,
  ...phonePages,
]

const findPage = makeRouteTable(
  pagesList.flatMap((page) => (page.route && page.importMain ? [[page.route, page] as const] : [])),
)

export const redirectAt = makeRouteTable<PageRedirect>(
  pagesList.flatMap(({ redirects = [] }) => redirects.map((redirect) => [redirect.from, redirect] as const)),
)

/** The page at a path, or the one that says that there is none. */
export const pageAt = (path: string) =>
  findPage(path) ?? { entry: PageNotFound as PageDefinition, params: {} }
