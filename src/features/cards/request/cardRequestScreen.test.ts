import { expect, test } from 'vitest'
import { ACCOUNT_STATUS, KYC_STATUS } from '../../../../contract/enumerations'
import { cardRequestScreen } from './cardRequestScreen'

const { APPROVED, APPROVED_PENDING_EMBOSSING, DOCUMENT_REQUIRED, PENDING, REJECTED } = ACCOUNT_STATUS
const { FAILURE, PENDING: WANTED, PROCESSING } = KYC_STATUS

test.each([
  [APPROVED, 0, '', 'approved'],
  [APPROVED_PENDING_EMBOSSING, PROCESSING, 'https://photos.example', 'approved'],
  [APPROVED, FAILURE, '', 'refused'],
  [REJECTED, 0, '', 'refused'],
  [DOCUMENT_REQUIRED, FAILURE, 'https://photos.example', 'refused'],
  [DOCUMENT_REQUIRED, WANTED, 'https://photos.example', 'photosWanted'],
  [DOCUMENT_REQUIRED, PROCESSING, 'https://photos.example', 'photosSent'],
  [DOCUMENT_REQUIRED, PROCESSING, '', 'photosWanted'],
  [DOCUMENT_REQUIRED, 0, '', 'photosWanted'],
  [PENDING, PROCESSING, 'https://photos.example', 'form'],
  [9, 0, '', 'form'],
])('status %i with identity check %i at "%s" shows %s', (accountStatusID, kycStatusInt, kycUrl, screen) => {
  const card = { accountStatusID, kycStatusInt, kycUrl }
  expect(cardRequestScreen(false, card)).toBe(screen)
  expect(cardRequestScreen(true, card)).toBe('processing')
})
