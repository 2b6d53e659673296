import { TRANS_SUB_TYPE } from '../../../contract/enumerations'
import type { AccountTransaction } from '../../../contract/records'

const subTypes: readonly unknown[] = [TRANS_SUB_TYPE.US_BILL, TRANS_SUB_TYPE.US_BILL_BY_CHECK]

/** Whether the bill is from the United States. All others are from Mexico. */
export const isUSBillPay = ({ transSubTypeID }: Pick<AccountTransaction, 'transSubTypeID'>) =>
  subTypes.includes(transSubTypeID)
