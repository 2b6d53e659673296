import { createContext } from 'react'

/** Opens the navigation drawer. */
export const MenuContext = createContext<() => void>(() => {})
