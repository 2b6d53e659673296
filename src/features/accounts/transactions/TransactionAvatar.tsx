import Avatar from '@mui/material/Avatar'
import { TRANS_SUB_TYPE, TRANS_TYPE } from '../../../../contract/enumerations'
import type { AccountTransaction } from '../../../../contract/records'
import {
  BillsIcon,
  CashIcon,
  ConvertIcon,
  DepositIcon,
  WalletIcon,
  WithdrawIcon,
} from '../../../ui/controls/icons'
import { UserAvatar } from '../../../ui/controls/UserAvatar'
import { BillerMark } from '../../billpay/BillerPicture'

const icons: Readonly<Record<number, typeof CashIcon>> = {
  [TRANS_TYPE.CURRENCY_CONVERSION]: ConvertIcon,
  [TRANS_TYPE.DEPOSIT]: CashIcon,
  [TRANS_TYPE.WITHDRAWAL]: CashIcon,
  [TRANS_TYPE.BILL_PAY]: BillsIcon,
  [TRANS_TYPE.ACCOUNT_TRANSFER]: WalletIcon,
}

/** The other person's photo, a company's mark, or an icon for the type of transaction. */
export function TransactionAvatar({ transaction }: { readonly transaction: AccountTransaction }) {
  const { amount, description, transactionUser, transSubTypeID, transTypeID } = transaction
  const isToCompany =
    transTypeID === TRANS_TYPE.BILL_PAY && transSubTypeID !== TRANS_SUB_TYPE.US_BILL_BY_CHECK
  if (isToCompany && description) return <BillerMark name={description} />
  const KindIcon = icons[transTypeID]
  if (!KindIcon && transactionUser?.id) {
    const [firstName] = transactionUser.name
    return <UserAvatar firstName={firstName} photo={transactionUser.profiles.local.photos.jpeg} />
  }
  const Icon = KindIcon ?? (amount > 0 ? DepositIcon : WithdrawIcon)
  return (
    <Avatar sx={{ width: 44, height: 44, color: 'primary.main', bgcolor: 'primary.secondary' }}>
      <Icon sx={{ fontSize: 24 }} />
    </Avatar>
  )
}
