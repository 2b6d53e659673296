import { commonAuthErrorKeys } from './commonAuthErrorKeys.ts'

const settled = ['transactionAlreadyCanceled', 'transactionAlreadyComplete', 'transactionAlreadyRejected']
const initiate = ['amount', 'userId', ...commonAuthErrorKeys.filter((key) => !settled.includes(key))]
const cardProcessor = ['galileo error', 'externalFundsUnavailable', 'DebitCardVelocityIssue']

/** The user may reach one of these limits between starting a transaction and confirming it. */
const overTime = ['above24HourLimit', 'above30DayLimit', 'above180DayLimit', 'aboveRunningTransactionCap']
const ofWithdrawals = ['above24HourWithdrawalLimit', 'above30DayWithdrawalLimit']
const ofDeposits = ['above30DayDepositLimit', 'aboveAggregateBalanceLimit']

/** `side` is the other person's side: "to" if that person gets the money. */
const betweenPeople = (side: 'from' | 'to') => [
  ...['Email', 'Phone', 'EmailUnverified', 'PhoneUnverified', 'Handle'].map((end) => `${side}User${end}`),
  ...['unlicensedState', 'unlicensedStateCounterparty'],
]

const bank = ['invalidCurrency', 'invalidAccountType', 'partnerReference', 'subType', 'userUnverified']

/** Refusals by the partner that handles the cash. They can come at any step. */
const partner = [
  ...['customerNotAllowedCallWu', 'customerFourhourBlock', 'transactionExceedThreshold'],
  ...['invalidSenderStreetAddress', 'invalidIdNumber', 'invalidIdType', 'idError', 'needsRelationship'],
  ...['invalidRelationship', 'invalidOccupation', 'needsPositionLevel', 'invalidCountryOfBirth'],
  ...['invalidPayeeFirstName', 'invalidPayeeLastName', 'invalidReceiverOccupation', 'needSourceOfFunds'],
  ...['invalidTransactionReason', 'needsTransactionReason', 'highRiskUser', 'timedOutWaitingForRTRA'],
  ...['thirdPartyFeeSurveryError', 'thirdPartyWUOutage', 'middlewareOutage', 'thirdPartyOutage'],
]
const bill = ['invalidAmount', 'userUnverified']
const withdrawal = ['possibleDuplicate', 'unableToProcess', 'requestAdditionalInformation']
const location = ['invalidAmountForBank', 'invalidBranch', 'overPayoutLimit', 'centsNotAllowed']

/** The error keys with which the host may refuse each call that moves money, by flow. */
export const moneyRefusals = {
  'wallet.send-money': {
    'POST /server/wallet/transfer/v2': [
      ...[...initiate, ...betweenPeople('to'), 'fromUserUnverified', 'userUnverified', 'promptDebitToDebit'],
      ...['belowMinimumDebitSendAmount', 'userHasNoDebitAccount', 'RecipientAboveAggregateBalanceLimit'],
    ],
    'PUT /server/wallet/transfer/accept': [
      ...['fundsUnavailable', 'userId', 'highRiskUser', ...cardProcessor, ...settled, ...overTime],
      'RecipientAboveAggregateBalanceLimit',
    ],
    'PUT /server/wallet/transfer/cancel': settled,
  },
  'wallet.request-money': {
    'POST /server/wallet/request-money/v2': [
      ...[...initiate, ...betweenPeople('from'), 'toUserUnverified', 'partnerUnverified', 'userNotApproved'],
      ...['aboveAggregateBalanceLimit'],
    ],
    'PUT /server/wallet/request-money/confirm': ['userNotApproved', ...settled],
    'PUT /server/wallet/request-money/accept': [
      ...['fundsUnavailable', 'userNotApproved', 'partnerUnverified', ...settled, ...overTime],
      ...['aboveMaxAmount', 'RecipientAboveAggregateBalanceLimit'],
    ],
    'PUT /server/wallet/request-money/reject': settled,
    'PUT /server/wallet/request-money/cancel': settled,
  },
  'wallet.deposit': {
    'POST /server/wallet/deposit': [...initiate, ...bank, 'aboveAggregateBalanceLimit'],
    'PUT /server/wallet/deposit/accept': [
      ...['userUnverified', 'thirdPartyOutage', ...settled, ...overTime, ...ofDeposits],
    ],
    'PUT /server/wallet/deposit/cancel': settled,
    'POST /server/obrin-wu2/deposit': [
      ...[...initiate, ...partner, 'noSuchTransactionFoundForMtcn', 'mtcn', 'mtcnHold', 'myWUNumber'],
      ...['receiverNameMismatch', 'relationshipToSender', 'thirdPartyAmountMismatch', 'transactionReason'],
      ...['userUnverified', 'aboveAggregateBalanceLimit'],
    ],
    'PUT /server/obrin-wu2/deposit/accept': [
      ...[...partner, 'thirdPartyAmountMismatch', ...settled, ...ofDeposits],
    ],
  },
  'wallet.withdraw': {
    'POST /server/wallet/withdraw': [...initiate, ...bank, ...withdrawal, ...location, 'inactiveLocation'],
    'PUT /server/wallet/withdraw/accept': [
      ...['fundsUnavailable', 'inpamexError', 'inactiveLocation', 'overPayoutLimit', 'thirdPartyOutage'],
      ...[...withdrawal, ...settled, ...overTime, ...ofWithdrawals],
    ],
    'PUT /server/wallet/withdraw/cancel': settled,
    'POST /server/obrin-wu2/withdraw': [
      ...[...initiate, ...partner, ...withdrawal, 'invalidPromoCode', 'myWUNumber', 'relationshipToSender'],
      ...['transactionReason', 'userUnverified'],
    ],
    'PUT /server/obrin-wu2/withdraw/accept': [...partner, 'fundsUnavailable', ...settled, ...ofWithdrawals],
    'POST /server/bts/salv': [...initiate, ...withdrawal, ...location, 'partnerReference', 'userUnverified'],
    'POST /server/bts/sale': [
      'fundsUnavailable',
      'overPayoutLimit',
      'thirdPartyOutage',
      ...settled,
      ...overTime,
      ...ofWithdrawals,
    ],
  },
  'wallet.subaccount.transfer': {
    'POST /server/wallet/subaccount/transfer': [
      ...[...initiate, 'isSameAccount', 'incompatibleCurrency', 'fromAccountInvalid', 'toAccountInvalid'],
      ...['userUnverified', 'aboveAggregateBalanceLimit'],
    ],
    'PUT /server/wallet/subaccount/transfer/accept': [
      ...['fundsUnavailable', ...cardProcessor, ...settled],
      ...['aboveRunningTransactionCap', 'aboveAggregateBalanceLimit'],
    ],
    'PUT /server/wallet/subaccount/transfer/cancel': settled,
  },
  'wallet.convert': {
    'POST /server/wallet/convert': [...initiate, 'invalidToCurrency', 'userUnverified'],
    'PUT /server/wallet/convert/accept': ['fundsUnavailable', ...settled],
    'PUT /server/wallet/convert/cancel': settled,
  },
  'wallet.pay-bills': {
    'POST /server/billpay/v2/:productId/buy': [
      ...[...initiate, ...bill, 'invalidAccountType', 'invalidPhoneOrReference', 'invalidProductID'],
    ],
    'POST /server/billpay/v2/us/:userID/pay': [...initiate, ...bill, 'billerID', 'fundsUnavailableDebit'],
    'PUT /server/billpay/v2/buy/accept': [
      ...['aboveMaxAmount', 'duplicateTransactionFailure', 'fundsUnavailable', 'galileo error'],
      ...['minimumReferenceNumber', 'thirdPartyOutage', 'userUnverified', ...settled],
    ],
    'DELETE /server/billpay/v2/buy/cancel': settled,
  },
} as const satisfies Readonly<Record<string, Readonly<Record<string, readonly string[]>>>>
