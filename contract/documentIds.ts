/**
 * The API host knows each document by its id: "v", the client's version, ":" and the number given here.
 * A number is never used twice; a changed document gets a new one.
 */
const documentNumbers: Readonly<Record<string, number>> = {
  UserQuery: 1,
  ReloadQuery: 2,
  AccountQuery: 3,
  CredentialsTakenQuery: 4,
  SignIn: 5,
  SignOut: 6,
  VisitorQuery: 7,
  UserBanks: 8,
  TransactionsComplete: 10,
  TransactionsCompleteMoneyIn: 11,
  TransactionsCompleteMoneyOut: 12,
  TransactionsInitiated: 13,
  TransactionsInitiatedMoneyIn: 14,
  TransactionsInitiatedMoneyOut: 15,
  TransactionsPending: 16,
  TransactionsPendingMoneyIn: 17,
  TransactionsPendingMoneyOut: 18,
  ArchiveTransaction: 19,
  TransactionsArchived: 20,
  CheckAuthentication: 40,
  AssertPin: 41,
  CreatePin: 42,
  ManagePin: 43,
  SendUserAuthenticationCode: 44,
  VerifyUserAuthenticationCode: 45,
  PasswordForgotPhoneCodeSubmit: 50,
  PasswordForgotPhoneCodeResend: 51,
  ResetPassword: 52,
  OAuthClient: 53,
  GrantImplicitOAuthPermissions: 54,
  SignUp: 60,
  SignUpClaimCredentials: 61,
  SignUpConfirmMobileCode: 62,
  SignUpRequestMobileCode: 63,
  SignUpSendEmailVerification: 64,
  SignUpVerifyEmail: 65,
  SubmitIDScan: 66,
}

const documentVersion = 'v6_0_73'

/** The id of an operation's document; an unknown name gives an id that makes the host ask for the full text. */
export const documentIdOf = (operationName: string) =>
  `${documentVersion}:${documentNumbers[operationName] ?? operationName}`
