import type { CacheSnapshot } from 'virtua'

/** The row at the top of the screen, and how far it is scrolled out. */
interface LeftPlace {
  readonly key: string | number
  /** Where the row stood: if it has gone meanwhile, the next one stands there. */
  readonly index: number
  readonly offset: number
  /** The heights of all rows: a slow phone takes too long to measure its way there. */
  readonly heights: CacheSnapshot
}

interface LeftPage {
  /** The store of its form. */
  readonly form?: unknown
  /** It was left to read what its form asks to agree to. */
  readonly isLeftToRead?: boolean
  /** Where its long list was. The browser knows pixels, and rows not yet drawn have none. */
  readonly place?: LeftPlace
  /** How far a flow's step was scrolled: it does so by itself, and the browser forgets it. */
  readonly scrollTop?: number
}

/**
 * How pages were left, by their addresses: Back finds them so. It is gone with the session, and once somebody comes to the
 * page anew.
 */
export const leftPages = new Map<string, LeftPage>()

/** What else is known of the page stays. */
export const addToLeftPage = (address: string, known: LeftPage) =>
  leftPages.set(address, { ...leftPages.get(address), ...known })
