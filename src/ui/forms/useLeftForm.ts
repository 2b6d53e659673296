import { useState } from 'react'
import { leftForms } from '../../app/services/leftForms'
import { FormStore } from './FormStore'

/** The store of a form that someone leaves to look something up: Back finds it as it was. A page has one such form. */
export const useLeftForm = <Values>(values: Values) => {
  const [store] = useState(() => {
    const left = leftForms.get(location.href) as FormStore<Values> | undefined
    const own = left ?? new FormStore(values)
    leftForms.set(location.href, own)
    return own
  })
  return store
}
