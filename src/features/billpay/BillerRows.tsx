import type { AccountTransaction } from '../../../contract/records'
import { LabelWithDetail } from '../../ui/controls/LabelWithDetail'
import { FactRow } from '../accounts/receipt/factRows'
import { useBiller } from './useBiller'

/** The company that was paid, and the account, bill or phone number that the payment was for. */
export function BillerRows({ transaction }: { readonly transaction: AccountTransaction }) {
  const { detail, name, number, numberLabel } = useBiller(transaction)
  return (
    <>
      <FactRow label="global.Vendor" value={<LabelWithDetail label={name} detail={detail} />} />
      {number !== undefined && <FactRow label={numberLabel} value={number} />}
    </>
  )
}
