import { useState } from 'react'
import { addToLeftPage, leftPages } from '../../core/services/leftPages'
import { FormStore } from './FormStore'

/** The store of a form that someone leaves to look something up: Back finds it as it was. A page has one such form. */
export const useLeftForm = <Values>(values: Values) => {
  const [store] = useState(() => {
    const left = leftPages.get(location.href)?.form as FormStore<Values> | undefined
    const own = left ?? new FormStore(values)
    addToLeftPage(location.href, { form: own })
    return own
  })
  return store
}
