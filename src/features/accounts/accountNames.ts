import { SUB_ACCOUNT_TYPE } from '../../../contract/enumerations'
import type { MessageId } from '../../../contract/MessageId'
import type { UserAccount } from '../../../contract/records'
import { truncateWithEllipsis } from '../../locale/formats/truncateWithEllipsis'

type FormatMessage = (id: MessageId) => string
type NamedAccount = Pick<UserAccount, 'accountName' | 'accountNum' | 'accountTypeID'>

const isNamedByType = (accountTypeID: number) =>
  accountTypeID === SUB_ACCOUNT_TYPE.PRIMARY || accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD

/**
 * The primary account and the card's account have fixed names. All others have the name that the user has given them.
 */
export const getAccountDisplayName = (
  formatMessage: FormatMessage,
  { accountName, accountTypeID }: Pick<UserAccount, 'accountName' | 'accountTypeID'>,
) => (isNamedByType(accountTypeID) ? formatMessage(`constants_subAccountType_${accountTypeID}`) : accountName)

/** An account on one line of a list: the shortened name and the masked number. */
export const formatAccountLabel = (formatMessage: FormatMessage, account: NamedAccount) =>
  `${truncateWithEllipsis(getAccountDisplayName(formatMessage, account), 16)}  ${account.accountNum}`
