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
 * A new release deletes the files of the old one. If a page's file is gone, the client is reloaded once. If that
 * doesn't help, or if there is no network, the page's error boundary gets the error.
 */
const withReload = async (importMain: ImportMain) => {
  try {
    const module = await importMain()
    tabStorage.remove(reloadMark)
    return module
  } catch (error) {
    // If the mark can't be stored, the page would reload again and again.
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

/** Loads a screen's code in advance. Then the screen appears at once, together with everything around it. */
export const preloadMain = async (importMain: ImportMain) => {
  const module = await importMain().catch(() => null)
  if (!module) return
  tabStorage.remove(reloadMark)
  if (!known.has(importMain)) known.set(importMain, module.default)
}

/** Returns a screen that is loaded when it is first shown. Pages with the same import share one screen. */
export const loadableMain = (importMain: ImportMain) => {
  const Main = known.get(importMain) ?? lazy(() => withReload(importMain))
  known.set(importMain, Main)
  return Main
}

/** Lets the user try again to open a page that could not be loaded. Call this after the failure is shown. */
export const forgetFailedMains = () => {
  for (const importMain of failed) known.delete(importMain)
  failed.clear()
}
