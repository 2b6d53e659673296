import { useEffect } from 'react'
import { FormStore } from '../../../ui/forms/FormStore'
import type { SignUpRecord } from './SignUpRecord'

/** Only kept in memory, because it contains a password. */
let store: FormStore<SignUpRecord> | null = null

/** The current sign-up, or a new one. It is kept while the user leaves the page to read an agreement. */
export const signUpStore = (newRecord: () => SignUpRecord) => {
  store ??= new FormStore(newRecord())
  return store
}

/** For the pages on which a sign-up ends: sign-in and dashboard. */
export const useClearSignUpStore = () =>
  useEffect(() => {
    store = null
  }, [])
