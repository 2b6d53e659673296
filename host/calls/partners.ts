/** The user's data for partners' receipts, and the state of the user's orders at partners. */

import type { UserInfo } from '../../contract/UserInfo.ts'
import type { SignedInCalls } from '../transport/restCalls.ts'
import { ownTransaction, shownMoney } from './moneyCall.ts'

export const partnersCalls: SignedInCalls = {
  /** What partners' receipts print about the user. */
  'GET /server/user/userInfo': ({ host, user }): UserInfo => {
    const card = host.records.identityCards.get(user.id)
    const { kyc } = user
    return {
      appID: user.appID,
      addressCountryCode: user.address.countryCode,
      userIdTypeDesc: card?.type ?? '',
      IdNumber: card?.number ?? '',
      documentExpirationDate: card?.expires ?? '',
      birthDate: kyc.dateOfBirth ?? '',
      birthCountry: kyc.countryOfBirth,
      nationality: kyc.nationality,
      employer: kyc.employerName || undefined,
      fundSource: kyc.sourceOfFunds,
      workNature: Number(kyc.natureOfWork),
      TIN: kyc.ssn || undefined,
      permanentStreet: kyc.permanentAddress.line1,
      permanentNeighborhood: kyc.permanentAddress.line2,
      permanentLocality: kyc.permanentAddress.locality,
      permanentRegion: kyc.permanentAddress.regionCode,
      permanentPostCode: kyc.permanentAddress.postcode,
      permanentCountry: kyc.permanentAddress.countryCode,
    }
  },

  /** The state of the user's cash orders at the partners. */
  'GET /server/wallet/transactions/3p': ({ host, query, user }) => {
    const asked = JSON.parse(query.text('transactions')) as { transID: number }[]
    return shownMoney(
      host.records,
      asked.map(({ transID }) => ownTransaction(host, user.id, transID)),
    )
  },
}
