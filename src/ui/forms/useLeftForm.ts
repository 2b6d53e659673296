import { useState } from 'react'
import { addToLeftPage, leftPages } from '../../core/services/leftPages'
import { FormStore } from './FormStore'

/** The store of a form that the user may leave to look something up. Back restores it. Only one such form on a page. */
export const useLeftForm = <Values>(values: Values) => {
  const [store] = useState(() => {
    const left = leftPages.get(location.href)?.form as FormStore<Values> | undefined
    const own = left ?? new FormStore(values)
    addToLeftPage(location.href, { form: own })
    return own
  })
  return store
}
