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

/** Where the long lists were left, by their page's address. The browser knows pixels, and rows not yet drawn have none. */
export const leftPlaces = new Map<string, LeftPlace>()

/** How far the steps of flows were scrolled when they were left: they do so by themselves, and the browser forgets it. */
export const leftSteps = new Map<string, number>()

/** Forms that were left to read what they ask to agree to. */
export const leftToRead = new Set<string>()
