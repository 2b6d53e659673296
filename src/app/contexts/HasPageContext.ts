import { createContext, useContext } from 'react'

/** Whether a path leads to a page of this client. Menus and buttons offer only what is there. */
export const HasPageContext = createContext<(path: string) => boolean>(() => true)

export const useHasPage = () => useContext(HasPageContext)
