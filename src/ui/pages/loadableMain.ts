import { type ComponentType, lazy } from 'react'
import type { ImportMain } from './PageDefinition'

const reloadMark = 'reloaded-for-page'
const loaded = new Map<ImportMain, ComponentType>()

/**
 * A new release removes the files of the one before. A page whose file is gone reloads the client once; when that does
 * not help, the error reaches the page's boundary.
 */
const withReload = async (importMain: ImportMain) => {
  try {
    const module = await importMain()
    sessionStorage.removeItem(reloadMark)
    return module
  } catch (error) {
    if (sessionStorage.getItem(reloadMark)) throw error
    sessionStorage.setItem(reloadMark, 'true')
    location.reload()
    return new Promise<never>(() => {})
  }
}

/** The screen behind an import, loaded when it is first shown. Pages that share the import share the screen. */
export const loadableMain = (importMain: ImportMain) => {
  const known = loaded.get(importMain) ?? lazy(() => withReload(importMain))
  loaded.set(importMain, known)
  return known
}
