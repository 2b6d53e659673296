import * as PageActivity from '../features/accounts/activity/PageActivity'
import * as PageBanksAndTransactions from '../features/accounts/activity/PageBanksAndTransactions'
import * as PageWalletArchivedTransactions from '../features/accounts/activity/PageWalletArchivedTransactions'
import * as PageWalletBalances from '../features/accounts/balances/PageWalletBalances'
import * as PageLegalCasesDashboard from '../features/accounts/cases/PageLegalCasesDashboard'
import * as PageDashboard from '../features/accounts/dashboard/PageDashboard'
import * as PageUserStatements from '../features/accounts/statements/PageUserStatements'
import { subaccountPages } from '../features/accounts/subaccounts/subaccountPages'
import { forgotPasswordPages } from '../features/auth/forgotPassword/forgotPasswordPages'
import { lockPages } from '../features/auth/lock/lockPages'
import * as PageUserOAuthGrantImplicit from '../features/auth/oauth/PageUserOAuthGrantImplicit'
import { onboardingPages } from '../features/auth/onboarding/onboardingPages'
import { pinPages } from '../features/auth/pin/pinPages'
import { resetPasswordPages } from '../features/auth/resetPassword/resetPasswordPages'
import { securityPages } from '../features/auth/security/securityPages'
import * as PageUserSignIn from '../features/auth/signIn/PageUserSignIn'
import { signUpPages } from '../features/auth/signUp/signUpPages'
import * as PageSplash from '../features/auth/splash/PageSplash'
import * as PageWalletBankLink from '../features/banks/link/PageWalletBankLink'
import { linkedAccountPages } from '../features/banks/linkedAccountPages'
import * as PageWalletPayCardLink from '../features/banks/paycardRequest/PageWalletPayCardLink'
import { plaidPages } from '../features/banks/plaid/plaidPages'
import * as PageWalletBankVerify from '../features/banks/verify/PageWalletBankVerify'
import { payBillsPages } from '../features/billpay/payBillsPages'
import { cardOrderPages } from '../features/cards/orders/cardOrderPages'
import { cardRequestPages } from '../features/cards/request/cardRequestPages'
import { documentPages } from '../features/identity/documents/documentPages'
import { legalPages } from '../features/legal/legalPages'
import * as PageWalletAdjustmentOrder from '../features/money/adjustment/PageWalletAdjustmentOrder'
import { convertPages } from '../features/money/convert/convertPages'
import { depositPages } from '../features/money/deposit/depositPages'
import { requestMoneyPages } from '../features/money/requestMoney/requestMoneyPages'
import { sendMoneyPages } from '../features/money/sendMoney/sendMoneyPages'
import { subAccountTransferPages } from '../features/money/transfer/subAccountTransferPages'
import { withdrawPages } from '../features/money/withdraw/withdrawPages'
import { emailPages } from '../features/profile/email/emailPages'
import { phonePages } from '../features/profile/phone/phonePages'
import { profilePages } from '../features/profile/profilePages'
import { chatPages } from '../features/support/chat/chatPages'
import { helpPages } from '../features/support/help/helpPages'
import * as PageNotFound from '../ui/pages/notFound/PageNotFound'
import type { PageDefinition, PageRedirect } from '../ui/pages/PageDefinition'
import { makeRouteTable } from '../ui/pages/routes'
import * as PageStart from './PageStart'

/** All pages of the client. Add a new page here to make its URL work. */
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

/** The page at a path, or the "not found" page. */
export const pageAt = (path: string) =>
  findPage(path) ?? { entry: PageNotFound as PageDefinition, params: {} }
