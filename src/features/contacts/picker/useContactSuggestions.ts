import { useEffect, useRef } from 'react'
import { shell } from '../../../core/services/shell'
import { useContacts, useContactsStore } from '../ContactsProvider'

/** Typing has paused. */
const pauseMs = 500

/** Who may be meant: everybody at first, then whoever matches what was typed. */
export function useContactSuggestions() {
  const store = useContactsStore()
  const contacts = useContacts()
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  useEffect(() => {
    void store.loadRecentContacts()
    void store.loadDeviceContacts()
    // Whoever comes back from the phone's settings may have given the permission there.
    const stopListening = shell?.app.onResume(() => void store.loadDeviceContacts())
    return () => {
      stopListening?.()
      clearTimeout(timer.current)
      void store.search('')
    }
  }, [store])

  const cancelSearch = () => clearTimeout(timer.current)
  const searchSoon = (text: string) => {
    cancelSearch()
    timer.current = setTimeout(() => void store.search(text), pauseMs)
  }
  return { contacts, cancelSearch, searchSoon }
}
