import type { CacheSnapshot } from 'virtua'

/** The row at the top of the screen, and how many px of it are scrolled out of view. */
interface LeftPlace {
  readonly key: string | number
  /** The row's index. If the row is gone on the return, the next row has this index. */
  readonly index: number
  readonly offset: number
  /** The heights of all rows. A slow phone would take too long to measure them again. */
  readonly heights: CacheSnapshot
}

interface LeftPage {
  /** The store of its form. */
  readonly form?: { readonly isChanged: boolean }
  /** The user left the page to read a document that its form asks them to accept. */
  readonly isLeftToRead?: boolean
  /**
   * The position in its long list. The browser stores only pixels, which don't help while the rows are not drawn yet.
   */
  readonly place?: LeftPlace
  /** How far a flow's step was scrolled. The step scrolls inside the page, and the browser doesn't restore that. */
  readonly scrollTop?: number
}

/**
 * How the user left each page, by its URL. The Back button restores it. Cleared at each sign-in and sign-out, and for a
 * single page when a link opens it again.
 */
export const leftPages = new Map<string, LeftPage>()

/** Keeps what is already stored for the page. */
export const addToLeftPage = (address: string, known: LeftPage) =>
  leftPages.set(address, { ...leftPages.get(address), ...known })
