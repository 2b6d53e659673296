import { type Context, useContext } from 'react'
import { withHook } from './withHook'

/** Hands the context's current value to a component as the prop `name`. */
export const withContextProp = <Value, Name extends string>(context: Context<Value>, name: Name) =>
  withHook(() => ({ [name]: useContext(context) }) as Record<Name, Value>)
