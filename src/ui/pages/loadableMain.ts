import { type ComponentType, lazy } from 'react'
import { tabStorage } from '../../core/services/browserStorage'
import { callsInFlight } from '../../core/services/callsInFlight'
import { leftPages } from '../../core/services/leftPages'
import { FormStore } from '../forms/FormStore'
import type { ImportMain } from './PageDefinition'

const reloadMark = 'reloaded-for-page'
const known = new Map<ImportMain, ComponentType>()
const failed = new Set<ImportMain>()

const hostAnswers = () =>
  fetch(location.href, { method: 'HEAD' }).then(
    ({ ok }) => ok,
    () => false,
  )

/** Whether the Back button returns to a form with what the user has typed. A reload would lose it. */
const hasLeftText = () =>
  [...leftPages.values()].some(
    ({ form, isLeftToRead }) => isLeftToRead || (form instanceof FormStore && form.isChanged),
  )

/**
 * Without a network, this tries again until it is back. A new release deletes the files of the old one: if the page's
 * file is gone, the client is reloaded once. If that doesn't help or would lose typed text, the page's error boundary
 * gets the error.
 */
const withReload = async (importMain: ImportMain): ReturnType<ImportMain> => {
  try {
    const module = await importMain()
    tabStorage.remove(reloadMark)
    return module
  } catch (error) {
    // A reload would hide how a payment ends that is still being sent.
    if (!(await hostAnswers()) || callsInFlight.count > 0) {
      await new Promise((resolve) => setTimeout(resolve, 1000))
      return withReload(importMain)
    }
    // If the mark can't be stored, the page would reload again and again.
    if (hasLeftText() || tabStorage.get(reloadMark) || !tabStorage.set(reloadMark, 'true')) {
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
