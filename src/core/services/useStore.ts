import { useSyncExternalStore } from 'react'
import type { Store } from './Store'

/** The store's current value. The component is drawn again when it changes. */
export const useStore = <State>({ get, subscribe }: Pick<Store<State>, 'get' | 'subscribe'>) =>
  useSyncExternalStore(subscribe, get, get)
