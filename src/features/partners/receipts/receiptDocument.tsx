import { TRANS_TYPE } from '../../../../contract/enumerations'
import * as cashOut from './cashOutReceipt'
import type { ReceiptSource } from './commonReceiptProps'
import * as deposit from './depositReceipt'

/** The document for Western Union's counter. */
export const receiptDocument = async (source: ReceiptSource) => {
  const { messages, transaction } = source
  return transaction.transTypeID === TRANS_TYPE.DEPOSIT ? (
    <deposit.ReceiptPDF messages={messages} receipt={await deposit.getReceiptProps(source)} />
  ) : (
    <cashOut.ReceiptPDF messages={messages} receipt={await cashOut.getReceiptProps(source)} />
  )
}
