import { createContext, useContext } from 'react'
import type { Path } from './Path'

/** Whether a path leads to a page of this client. Menus and buttons offer only what is there. */
export const HasPageContext = createContext<(path: Path) => boolean>(() => true)

export const useHasPage = () => useContext(HasPageContext)
