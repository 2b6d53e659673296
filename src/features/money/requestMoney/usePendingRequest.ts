import { useContext } from 'react'
import { TRANS_STATE } from '../../../../contract/enumerations'
import type { AccountTransaction } from '../../../../contract/records'
import { oneKeyError } from '../../../../contract/ValidatedError'
import { UserContext } from '../../../core/contexts/contexts'
import type { TransactionCall } from '../flow/updateTransaction'
import { useConfirmation } from '../flow/useConfirmation'
import { acceptRequest } from './requestMoneyCalls'

const refuseUnapproved: TransactionCall = async () => ({
  kind: 'refused',
  error: oneKeyError('userNotApproved'),
})

/** A request that waits for its payer, who can accept it. `cancel` ends it: by a cancellation or by a rejection. */
export const usePendingRequest = (transaction: AccountTransaction, cancel: TransactionCall) =>
  useConfirmation({
    name: 'wallet.request-money',
    transaction,
    waitsIn: TRANS_STATE.PENDING,
    accept: useContext(UserContext).userApproved ? acceptRequest : refuseUnapproved,
    cancel,
    endingOf: (key) => (key === 'transactionAlreadyCanceled' ? TRANS_STATE.CANCELED : undefined),
  })
