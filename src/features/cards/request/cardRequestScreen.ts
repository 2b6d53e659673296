import { ACCOUNT_STATUS, KYC_STATUS } from '../../../../contract/enumerations'
import { isAccountApproved } from '../../../../contract/isAccountApproved'
import type { UserAccount } from '../../../../contract/records'

type Card = Pick<UserAccount, 'accountStatusID' | 'kycStatusInt' | 'kycUrl'>

/**
 * Returns which screen of the card request the user sees. Except during a call, only the card's account decides this,
 * so changes from another window or the host count too.
 */
export const cardRequestScreen = (isAsking: boolean, card: Card | undefined) => {
  if (isAsking) return 'processing'
  if (!card) return 'form'
  const { accountStatusID, kycStatusInt, kycUrl } = card
  if (accountStatusID === ACCOUNT_STATUS.REJECTED || kycStatusInt === KYC_STATUS.FAILURE) return 'refused'
  if (isAccountApproved(card)) return 'approved'
  if (accountStatusID !== ACCOUNT_STATUS.DOCUMENT_REQUIRED) return 'form'
  return kycUrl && kycStatusInt === KYC_STATUS.PROCESSING ? 'photosSent' : 'photosWanted'
}
