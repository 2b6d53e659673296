import { createContext } from 'react'

/** A context without a default value: components may read it only inside its provider. */
export const providedContext = <Value>() => createContext(undefined as Value)
