import { useContext } from 'react'
import { TRANS_SUB_TYPE } from '../../../../contract/enumerations'
import { isAccountApproved } from '../../../../contract/isAccountApproved'
import type { MessageId } from '../../../../contract/MessageId'
import type { AccountTransaction } from '../../../../contract/records'
import { UserContext } from '../../../core/contexts/contexts'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { getAccountDisplayName } from '../accountNames'
import { FactRow } from './factRows'

interface Props {
  readonly label: MessageId
  readonly accountID: number
}

/** One of the user's own accounts, with its current name. */
export function AccountRow({ accountID, label }: Props) {
  const formatMessage = useFormatMessage()
  const account = useContext(UserContext).accounts.find((one) => one.accountID === accountID)
  return (
    <FactRow
      label={label}
      value={account && `${getAccountDisplayName(formatMessage, account)} ${account.accountNum}`}
    />
  )
}

interface OwnAccountProps {
  readonly accountID: number
  readonly isPaidIn: boolean
}

/** The account that pays or gets the money. Left out if the user has only one account. */
export const OwnAccountRow = ({ accountID, isPaidIn }: OwnAccountProps) =>
  useContext(UserContext).accounts.filter(isAccountApproved).length > 1 && (
    <AccountRow label={isPaidIn ? 'To_Account' : 'From_Account'} accountID={accountID} />
  )

/** The same for a transaction. Left out if the user pays in cash at a counter, because no account is charged. */
export const TransactionAccountRow = ({ transaction }: { readonly transaction: AccountTransaction }) =>
  transaction.transSubTypeID !== TRANS_SUB_TYPE.WU_USER_TO_THIRD_PARTY_CASH_OUT && (
    <OwnAccountRow accountID={transaction.accountID} isPaidIn={transaction.amount > 0} />
  )
