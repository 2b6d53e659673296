import { type ComponentType, lazy } from 'react'
import { tabStorage } from '../../core/services/browserStorage'
import type { ImportMain } from './PageDefinition'

const reloadMark = 'reloaded-for-page'
const known = new Map<ImportMain, ComponentType>()
const failed = new Set<ImportMain>()

const hostAnswers = () =>
  fetch(location.href, { method: 'HEAD' }).then(
    ({ ok }) => ok,
    () => false,
  )

/**
 * A new release removes the files of the one before. A page whose file is gone reloads the client once; when that does
 * not help, or there is no network to reload it from, the error reaches the page's boundary.
 */
const withReload = async (importMain: ImportMain) => {
  try {
    const module = await importMain()
    tabStorage.remove(reloadMark)
    return module
  } catch (error) {
    // Without a mark the page would reload for ever.
    const mayReload =
      !tabStorage.get(reloadMark) && (await hostAnswers()) && tabStorage.set(reloadMark, 'true')
    if (!mayReload) {
      failed.add(importMain)
      throw error
    }
    location.reload()
    return new Promise<never>(() => {})
  }
}

/** Loads a screen's code ahead. Once it is there, the screen is drawn at once, with all around it. */
export const preloadMain = async (importMain: ImportMain) => {
  const module = await importMain().catch(() => null)
  if (!module) return
  tabStorage.remove(reloadMark)
  if (!known.has(importMain)) known.set(importMain, module.default)
}

/** The screen behind an import, loaded when it is first shown. Pages that share the import share the screen. */
export const loadableMain = (importMain: ImportMain) => {
  const Main = known.get(importMain) ?? lazy(() => withReload(importMain))
  known.set(importMain, Main)
  return Main
}

/** Lets the next visit of a page that could not be loaded try again. Call it once the failure is on the screen. */
export const forgetFailedMains = () => {
  for (const importMain of failed) known.delete(importMain)
  failed.clear()
}
