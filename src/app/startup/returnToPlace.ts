import { tabStorage } from '../../core/services/browserStorage'
import { addToHistoryEntry, historyEntry } from '../../ui/pages/historyEntry'

/**
 * Scrolls to where the user was before a reload or a visit to another website. The browser itself does this only while
 * the page is loading, but the content comes later.
 */
export const returnToPlace = () => {
  if (!historyEntry().key) addToHistoryEntry({ key: crypto.randomUUID() })
  const [key, top] = tabStorage.get('left.place')?.split(' ') ?? []
  // A phone may end a hidden page without any other event.
  document.addEventListener('visibilitychange', () =>
    tabStorage.set('left.place', `${historyEntry().key} ${Math.round(scrollY)}`),
  )
  if (key !== historyEntry().key || !Number(top)) return

  const { href } = location
  const grown = new MutationObserver(() => {
    if (document.documentElement.scrollHeight < Number(top) + innerHeight) return
    stop()
    if (location.href === href) scrollTo(0, Number(top))
  })
  const stop = () => grown.disconnect()
  grown.observe(document.body, { childList: true, subtree: true })
  for (const name of ['keydown', 'pointerdown', 'wheel']) addEventListener(name, stop, { once: true })
}
