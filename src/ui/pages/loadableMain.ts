import { type ComponentType, lazy } from 'react'
import { tabStorage } from '../../core/services/browserStorage'
import { callsInFlight } from '../../core/services/callsInFlight'
import { isFileGone } from '../../core/services/deletedFiles'
import { leftPages } from '../../core/services/leftPages'
import { shell } from '../../core/services/shell'
import type { ImportMain } from './PageDefinition'

const reloadMark = 'reloaded-for-page'
const known = new Map<ImportMain, ComponentType>()
/** With their errors. */
const failed = new Map<ImportMain, unknown>()

/** On a dead connection, a request may wait for minutes. */
export const hostAnswers = () =>
  fetch(location.href, { method: 'HEAD', signal: AbortSignal.timeout(30_000) }).then(
    ({ ok }) => ok,
    () => false,
  )

export const waitForHost = async () => {
  while (!(await hostAnswers())) await new Promise((resolve) => setTimeout(resolve, 1000))
}

/** Without an answer from the host, a reload would lead to the error page of the browser or of a gateway. */
export const reload = async () => {
  // A phone app contains its own page.
  if (!shell) await waitForHost()
  location.reload()
}

/** Whether the Back button returns to a form with what the user has typed. A reload would lose it. */
const hasLeftText = () =>
  [...leftPages.values()].some(({ form, isLeftToRead }) => isLeftToRead || form?.isChanged)

/** Tries again while there is no network. */
const withRetry = async (importMain: ImportMain): ReturnType<ImportMain> => {
  try {
    const module = await importMain()
    tabStorage.remove(reloadMark)
    return module
  } catch (error) {
    if (await hostAnswers()) {
      failed.set(importMain, error)
      throw error
    }
    await waitForHost()
    return withRetry(importMain)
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
  const Main = known.get(importMain) ?? lazy(() => withRetry(importMain))
  known.set(importMain, Main)
  return Main
}

/** Whether a page could not be loaded because a new release has deleted its file. */
export const isMainGone = () => [...failed.values()].some(isFileGone)

/**
 * Call this when a page is shown that could not be loaded. A new release deletes the files of the old one, so the client
 * is reloaded once. This must neither lose typed text nor hide how a payment ends that is still being sent. Otherwise the
 * user can try again to open the page.
 */
export const handleFailedMains = () => {
  if (failed.size === 0) return
  for (const importMain of failed.keys()) known.delete(importMain)
  failed.clear()
  if (hasLeftText() || callsInFlight.count > 0) return
  // If the mark can't be stored, the page would reload again and again.
  if (!tabStorage.get(reloadMark) && tabStorage.set(reloadMark, 'true')) location.reload()
}
