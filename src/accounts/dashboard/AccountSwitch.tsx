/*
 * Shows the active account's name and number and, with two or more approved accounts, lays an
 * invisible native select over them. Choosing an option calls `openAccount`; the shown name and
 * the selected value both follow the user context, so they change only when the context does.
 * While an account is awaited, a spinner takes the place of the chevron.
 */
import Box from '@mui/material/Box'
import { useContext } from 'react'
import { isAccountApproved } from '../../../contract/isAccountApproved'
import { UserContext } from '../../app/contexts/contexts'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { ChevronDownIcon } from '../../ui/controls/icons'
import { Spinner } from '../../ui/controls/Spinner'
import { accountComparator } from '../accountComparator'
import { formatAccountLabel, getAccountDisplayName } from '../accountNames'
import { useOpenAccount } from '../useOpenAccount'
import { useAwaitedAccountID } from '../useSwitchAccount'

/** Names the account that home is about. Whoever has several chooses another one here. */
export function AccountSwitch() {
  const { accounts, activeAccount } = useContext(UserContext)
  const formatMessage = useFormatMessage()
  const openAccount = useOpenAccount()
  // An awaited ID of 0 means that no switch is under way.
  const isSwitching = useAwaitedAccountID() !== 0
  // `toSorted` returns a new array; sorting in place is no option for a list that belongs to the
  // shared context.
  const choices = accounts.filter(isAccountApproved).toSorted(accountComparator)
  const name = `${getAccountDisplayName(formatMessage, activeAccount)} ${activeAccount.accountNum}`
  // Only approved accounts count: with one approved and one unapproved, the name stays plain text.
  if (choices.length < 2) return <div>{name}</div>

  // The name is hidden from screen readers, which meet the labelled select instead. Option values
  // come back from the DOM as strings, hence the `Number` before `openAccount`.
  return (
    <Box
      sx={{
        position: 'relative',
        display: 'inline-block',
        '& > svg, & > [role=progressbar]': { ml: 0.5, verticalAlign: 'middle' },
        '&:has(:focus-visible)': { borderRadius: 0.5, outline: '3px solid var(--focus-colour)' },
      }}
    >
      <span aria-hidden>{name}</span>
      {isSwitching ? <Spinner color="inherit" size={20} /> : <ChevronDownIcon sx={{ fontSize: 20 }} />}
      {/* The browser's own list, under an invisible field as wide as the name and high enough for a thumb. */}
      <Box
        component="select"
        aria-label={formatMessage('global.Account')}
        value={activeAccount.accountID}
        onChange={(event) => void openAccount(Number(event.target.value))}
        sx={{
          position: 'absolute',
          inset: '-12px -8px',
          width: 'calc(100% + 16px)',
          opacity: 0,
          cursor: 'pointer',
          font: 'inherit',
        }}
      >
        {choices.map((account) => (
          <option key={account.accountID} value={account.accountID}>
            {formatAccountLabel(formatMessage, account)}
          </option>
        ))}
      </Box>
    </Box>
  )
}
