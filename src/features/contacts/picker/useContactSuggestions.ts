import { useEffect } from 'react'
import { shell } from '../../../core/services/shell'
import { useContacts, useContactsStore } from '../ContactsProvider'

/** Everybody at first, then the people who match what was typed. */
export function useContactSuggestions() {
  const store = useContactsStore()
  const contacts = useContacts()

  useEffect(() => {
    void store.loadRecentContacts()
    void store.loadDeviceContacts()
    // Whoever comes back from the phone's settings may have given the permission there.
    const stopListening = shell?.app.onResume(() => void store.loadDeviceContacts())
    return () => {
      stopListening?.()
      void store.search('')
    }
  }, [store])

  return { contacts, search: store.search }
}
