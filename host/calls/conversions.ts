/** Converts the user's money into another currency. */

import { SUB_ACCOUNT_TYPE, TRANS_TYPE } from '../../contract/enumerations.ts'
import { limits } from '../../contract/terms.ts'
import type { Caller } from '../Host.ts'
import { converted, offeredRate, rateBetween } from '../money/exchangeRates.ts'
import { hasFunds } from '../money/movements.ts'
import { alertTo } from '../outbox/Outbox.ts'
import type { StoredTransaction } from '../records/Transactions.ts'
import { refuse } from '../transport/Refusal.ts'
import type { SignedInCalls } from '../transport/restCalls.ts'
import { acceptInTime, cancelInitiated, ownAccount, requireVerified, shownMoney } from './moneyCall.ts'

const { CURRENCY_CONVERSION } = TRANS_TYPE

export const conversionsCalls: SignedInCalls = {
  'POST /server/wallet/convert': (call) => {
    const { body, host, user } = call
    const { accountID, accountTypeID } = ownAccount(call, body.integer('accountID'))
    const cents = body.cents('amount')
    const [from, to] = [body.text('fromCurrencyCode'), body.text('toCurrencyCode')]
    requireVerified(call)
    if (accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD) refuse('CurrencyConversionNotAllowedForDebitCard')
    if (user.address.countryCode === 'MX') refuse('FxNotAllowedForMX')
    if (from === to) refuse('invalidToCurrency')
    const ratio = offeredRate(from, to) || refuse('staleFXQuote')
    const payment = { accountID, cents: -cents, currencyCode: from }
    if (!hasFunds(host.records, payment)) refuse('fundsUnavailable')
    if (cents < limits.leastConversion * rateBetween('USD', from)) refuse('belowMinimum')

    const conversion = {
      ...payment,
      userID: user.id,
      transTypeID: CURRENCY_CONVERSION,
      ratio,
      partnerReference: to,
      partnerResponseCodeID: (converted(cents, ratio) / 100).toFixed(2),
    }
    return conversionAnswer(call, [host.records.transactions.add(conversion, Date.now())])
  },

  'PUT /server/wallet/convert/accept': (call) => {
    const mailAbout = (paid: StoredTransaction) =>
      alertTo(call.host.outbox, call.user, CURRENCY_CONVERSION, 'Currency_Conversion', {
        fromAmount: paid,
        toAmount: {
          cents: Math.round(Number(paid.partnerResponseCodeID) * 100),
          currencyCode: paid.partnerReference ?? '',
        },
      })
    return conversionAnswer(call, acceptInTime(call, CURRENCY_CONVERSION, mailAbout))
  },

  'PUT /server/wallet/convert/cancel': (call) =>
    conversionAnswer(call, cancelInitiated(call, CURRENCY_CONVERSION)),
}

/** The page reads `transaction`; the client's scan for stale conversions reads `transactions`. */
const conversionAnswer = ({ host }: Caller, conversions: readonly StoredTransaction[]) => {
  const money = shownMoney(host.records, conversions)
  return { ...money, transaction: money.transactions[0] }
}
