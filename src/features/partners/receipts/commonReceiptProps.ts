import type { AccountTransaction, User } from '../../../../contract/records'
import type { UserInfo } from '../../../../contract/UserInfo'
import { getCountryData } from '../../../locale/addresses/countryData'
import { loadSubdivisions } from '../../../locale/addresses/subdivisions'
import { formatMoney } from '../../../locale/formats/formatMoney'
import type { Messages } from '../../../locale/messages/Messages'
import { partnerReferenceOf, partnerResponseOf } from '../../accounts/receipt/partnerTexts'
import { feeOf, wholeNumber } from '../../accounts/receipt/sums'
import { htmlEntityCodec } from '../htmlEntityCodec'

export interface ReceiptSource {
  readonly transaction: AccountTransaction
  readonly user: Pick<User, 'address' | 'name' | 'profiles'>
  readonly userInfo: UserInfo
  /** In the document's language. */
  readonly messages: Messages
}

export const joined = (separator: string, ...texts: readonly string[]) =>
  texts.filter(Boolean).join(separator)

/** The lines of an address, each with its parts. An unknown line stays empty, with room for handwriting. */
export const addressLines = (...lines: readonly (readonly string[])[]) =>
  lines.map((parts) => (parts.some((part) => part.trim()) ? parts : '\u00a0'))

export const countryNameOf = (countryCode: string) =>
  getCountryData({ hasPartnerCountries: true }).get(countryCode)?.name ?? ''

export const regionNameOf = async (countryCode: string, regionCode: string) =>
  (await loadSubdivisions(countryCode)).find(({ code }) => code === regionCode)?.name ?? ''

/** Converts a date such as "2031-08-31…" to the format of the partner's clerks: "08-31-2031". */
export const monthDayYear = (date: string) => {
  const [, year, monthAndDay] = /^(\d{4})-(\d\d-\d\d)/.exec(date) ?? []
  return year ? `${monthAndDay}-${year}` : ''
}

/**
 * The values that both receipts have, ready to print. Unknown values are empty, so that they can be filled in by hand.
 */
export const commonReceiptProps = async ({ messages, transaction, user, userInfo }: ReceiptSource) => {
  const { address } = user
  const reference = partnerReferenceOf(transaction)
  const response = partnerResponseOf(transaction)
  const ownFee = feeOf(transaction)
  const money = (hundredths: number) =>
    formatMoney(messages.formattingLocale, hundredths / 100, transaction.currencyCode || 'PHP')
  /** Empty if the partner sent no sum, or one that isn't a number. The receipt must not say "0.00". */
  const partnerSum = (text: string, ownPart = 0) =>
    wholeNumber(text) > 0 ? money(wholeNumber(text) + ownPart) : ''
  const cityNState = `${address.locality} ${await regionNameOf(address.countryCode, address.region)}`
  return {
    mtcn: response.mtcn,
    myWUNumber: response.myWUNumber,
    myWuPointsEarned: response.myWuPointsEarned,
    totalPointsEarned: reference.totalPointsEarned,
    transactionCreateDateTime: new Date(transaction.createDate).toUTCString(),
    transactionReason: htmlEntityCodec.decode(reference.transactionReason),
    amount: partnerSum(response.amount),
    fee: money(wholeNumber(response.charges) + wholeNumber(response.messageCharge) + ownFee),
    grossTotalAmount: partnerSum(response.grossTotalAmount, ownFee),
    originatingCountry: countryNameOf(address.countryCode),
    cityNState,
    presentAddress: addressLines([address.line1, address.line2], [cityNState, address.postcode]),
    idType: userInfo.userIdTypeDesc,
    idNumber: userInfo.IdNumber,
  }
}

export type CommonReceiptProps = Awaited<ReturnType<typeof commonReceiptProps>>
