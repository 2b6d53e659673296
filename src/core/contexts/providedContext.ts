import { createContext } from 'react'

/** A context without a default: a provider stands above every reader. */
export const providedContext = <Value>() => createContext(undefined as Value)
