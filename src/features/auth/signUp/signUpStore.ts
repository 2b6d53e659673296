import { useEffect } from 'react'
import { FormStore } from '../../../ui/forms/FormStore'
import type { SignUpRecord } from './SignUpRecord'

/** Lives in memory alone: it holds a password. */
let store: FormStore<SignUpRecord> | null = null

/** The sign-up under way, or a new one. It outlives its page, so that someone can go and read an agreement. */
export const signUpStore = (newRecord: () => SignUpRecord) => {
  store ??= new FormStore(newRecord())
  return store
}

/** For the pages on which a sign-up ends: sign-in and dashboard. */
export const useClearSignUpStore = () =>
  useEffect(() => {
    store = null
  }, [])
