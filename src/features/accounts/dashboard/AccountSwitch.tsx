import { useContext } from 'react'
import { isAccountApproved } from '../../../../contract/isAccountApproved'
import { UserContext } from '../../../core/contexts/contexts'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { BareSelect } from '../../../ui/forms/BareSelect'
import { accountComparator } from '../accountComparator'
import { formatAccountLabel, getAccountDisplayName } from '../accountNames'
import { useOpenAccount } from '../useOpenAccount'
import { useAwaitedAccountID } from '../useSwitchAccount'

/** Shows the active account on the home page. Users with several accounts can choose another one here. */
export function AccountSwitch() {
  const { accounts, activeAccount } = useContext(UserContext)
  const formatMessage = useFormatMessage()
  const openAccount = useOpenAccount()
  const isLoading = useAwaitedAccountID() !== 0
  const choices = accounts.filter(isAccountApproved).toSorted(accountComparator)
  const name = `${getAccountDisplayName(formatMessage, activeAccount)} ${activeAccount.accountNum}`
  if (choices.length < 2) return <div>{name}</div>
  return (
    <BareSelect
      isLoading={isLoading}
      label={formatMessage('global.Account')}
      options={choices.map((account) => ({
        value: account.accountID,
        label: formatAccountLabel(formatMessage, account),
      }))}
      value={activeAccount.accountID}
      onChange={(accountID) => void openAccount(accountID)}
    >
      {name}
    </BareSelect>
  )
}
