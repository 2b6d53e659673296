import { tabStorage } from '../../core/services/browserStorage'

/** Names the page's place in the history; older browsers have no name for it. */
const visitKey = () => globalThis.navigation?.currentEntry?.key ?? ''

/**
 * Returns to where a long page was left before a reload or a link to another website. The browser does so by itself only
 * while its page loads, and what is to be read comes later.
 */
export const returnToPlace = () => {
  const [key, top] = tabStorage.get('left.place')?.split(' ') ?? []
  // A phone may end a hidden page without another word.
  document.addEventListener('visibilitychange', () =>
    tabStorage.set('left.place', `${visitKey()} ${Math.round(scrollY)}`),
  )
  if (key !== visitKey() || !Number(top)) return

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
