import { useContext } from 'react'
import { EventsContext, UserContext } from '../../core/contexts/contexts'
import { currentSession } from '../../core/services/currentSession'
import { useSwitchAccount } from './useSwitchAccount'

/** Switches to an account. If this fails, the user is told and can try again. */
export const useOpenAccount = () => {
  const events = useContext(EventsContext)
  const user = useContext(UserContext)
  const switchAccount = useSwitchAccount()
  return async function openAccount(accountID: number, onOpen?: () => void) {
    if (await switchAccount(accountID)) onOpen?.()
    else if (currentSession.userID === user.id) {
      const retryHandler = () => void openAccount(accountID, onOpen)
      events.next({ name: 'user.transaction-retry', data: { retryHandler } })
    }
  }
}
