import { useEffect } from 'react'
import { shell } from '../../../core/services/shell'
import { useContacts, useContactsStore } from '../ContactsProvider'

/** All people at first, then the people who match the typed text. */
export function useContactSuggestions() {
  const store = useContactsStore()
  const contacts = useContacts()

  useEffect(() => {
    void store.loadRecentContacts()
    void store.loadDeviceContacts()
    // The user may have allowed access in the phone's settings.
    const stopListening = shell?.app.onResume(() => void store.loadDeviceContacts())
    return () => {
      stopListening?.()
      void store.search('')
    }
  }, [store])

  return { contacts, search: store.search }
}
