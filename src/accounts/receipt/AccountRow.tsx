import { useContext } from 'react'
import type { MessageId } from '../../../contract/MessageId'
import { UserContext } from '../../app/contexts/contexts'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { getAccountDisplayName } from '../accountNames'
import { FactRow } from './partnerRows'

interface Props {
  /** A message id. */
  readonly label: MessageId
  readonly accountID: number
}

/** One of the user's own accounts, under the name that it has now. */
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
