import { randomBytes } from 'node:crypto'
import {
  ACCOUNT_STATUS,
  KYC_STATUS,
  SUB_ACCOUNT_TYPE,
  TRANS_SUB_TYPE,
  TRANS_TYPE,
} from '../../contract/enumerations.ts'
import { announce } from '../calls/moneyCall.ts'
import type { Host } from '../Host.ts'
import { moveMoney } from '../money/movements.ts'
import { shownAccount } from '../records/clientRecords.ts'
import type { AccountRecord } from '../records/Records.ts'
import { photoPageAt } from './identityPages.ts'

/** Changes the state of a card, and updates its owner's open pages. */
export const changeCard = (
  { live, records }: Host,
  { accountID, userID }: AccountRecord,
  changes: Partial<AccountRecord>,
) => {
  const known = records.accounts.get(accountID)
  if (!known) throw new Error(`There is no account ${accountID}.`)
  const changed = { ...known, ...changes }
  records.accounts.set(accountID, changed)
  const shown = shownAccount(records, changed)
  live.push(userID, 'AccountUpdated', [shown])
  return shown
}

/**
 * The changes to a card when the issuer wants photos of its owner's ID. The URL contains a secret, because it alone
 * opens the page for the photos.
 */
export const photosWanted = (hostUrl: string) => ({
  accountStatusID: ACCOUNT_STATUS.DOCUMENT_REQUIRED,
  kycStatusInt: KYC_STATUS.PENDING,
  kycUrl: photoPageAt(hostUrl, randomBytes(24).toString('base64url')),
})

/** What the issuer can decide about a card, by the names in /control. */
export const decisions: Readonly<Record<string, (host: Host, card: AccountRecord, hostUrl: string) => void>> =
  {
    approve: (host, card) =>
      changeCard(host, card, { accountStatusID: ACCOUNT_STATUS.APPROVED_PENDING_EMBOSSING, kycStatusInt: 0 }),
    refuse: (host, card) => changeCard(host, card, { accountStatusID: ACCOUNT_STATUS.REJECTED }),
    photos: (host, card, hostUrl) => changeCard(host, card, photosWanted(hostUrl)),
    /** The request is incomplete, and the user must send it again. */
    return: (host, card) =>
      changeCard(host, card, { accountStatusID: ACCOUNT_STATUS.PENDING, kycStatusInt: 0, kycUrl: '' }),
    deliver: (host, card) => {
      changeCard(host, card, { accountStatusID: ACCOUNT_STATUS.APPROVED, kycStatusInt: 0 })
      announce(
        host,
        firstDays.flatMap(([transSubTypeID, cents, description], index) => {
          const at = Date.now() + index
          const { accountID, userID } = card
          const event = {
            transTypeID: TRANS_TYPE.CARD,
            transSubTypeID,
            cents,
            currencyCode: 'USD',
            description,
          }
          const transaction = host.records.transactions.add({ accountID, userID, ...event }, at)
          return moveMoney(host.records, transaction, undefined, at)
        }),
      )
    },
  }

/** The owner's first transactions with a new card. */
const firstDays = [
  [TRANS_SUB_TYPE.DEBIT_CARD_DEPOSIT, 200_00, 'Cash at the register'],
  [TRANS_SUB_TYPE.DEBIT_CARD_PURCHASE, -18_35, 'Corner Fresh Grocery'],
  [TRANS_SUB_TYPE.DEBIT_CARD_PURCHASE, -32_10, 'Sunrise Gas & Go'],
] as const

/** The card that was requested last in an edition. The cards in the first data were never requested. */
export const lastCardAskedFor = ({ records }: Host, appID: number) =>
  [...records.accounts.values()].findLast(
    ({ accountTypeID, kycUrl, userID }) =>
      accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD && kycUrl && records.users.get(userID)?.appID === appID,
  )
