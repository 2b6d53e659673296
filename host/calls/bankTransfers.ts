/** What deposits from a bank and withdrawals to a bank have in common. */

import { LINKED_ACCOUNT_STATUS, TRANS_SUB_TYPE } from '../../contract/enumerations.ts'
import type { Host } from '../Host.ts'
import type { TransactionDraft } from '../records/Transactions.ts'
import { refuse } from '../transport/Refusal.ts'
import type { SignedInCall } from '../transport/restCalls.ts'
import { endCashTransfer, isByBank, startCashTransfer, transfersOnTheirWay } from './cashTransfers.ts'

/** One of the user's verified bank accounts or activated paycards. */
export const linkedBank = ({ user }: SignedInCall, userBankID: number) =>
  [...user.banks, ...user.payCards].find(
    (bank) => bank.userBankID === userBankID && bank.accountStatus === LINKED_ACCOUNT_STATUS.LINKED,
  ) ?? refuse('partnerReference')

export const startBankTransfer = (
  call: SignedInCall,
  transfer: Pick<TransactionDraft, 'transTypeID' | 'cents' | 'feeCents'>,
) => {
  if (call.body.integer('subType') !== TRANS_SUB_TYPE.ACH) refuse('subType')
  return startCashTransfer(call, {
    ...transfer,
    currencyCode: 'USD',
    transSubTypeID: TRANS_SUB_TYPE.ACH,
    partnerReference: String(linkedBank(call, call.body.integer('partnerReference')).userBankID),
  })
}

/** Plays the banks: completes all of the user's bank transfers, or sends them back. */
export const endBankTransfers = (host: Host, userID: number, isSentBack: boolean) => {
  for (const transfer of transfersOnTheirWay(host, userID).filter(isByBank)) {
    endCashTransfer(host, transfer, isSentBack)
  }
}
