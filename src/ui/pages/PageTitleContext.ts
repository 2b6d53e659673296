import { createContext } from 'react'

/** The message id of the current page's title; null for a page without one. */
export const PageTitleContext = createContext<string | null>(null)
