import { useHistoryState } from 'wouter/use-browser-location'
import type { ErrorDetails } from '../../../contract/ValidatedError'

/** What the client stores in a page's entry in the browser's history. A reload keeps it. */
export interface HistoryEntry {
  /** Identifies the entry, also after a reload. */
  readonly key?: string
  /** The URL of the previous page, if a link of the client has opened this one. */
  readonly before?: string | undefined
  /** A link outside the client has opened this page. */
  readonly isLinked?: boolean
  /** The page has done its work, such as saving a new password. */
  readonly isDone?: boolean
  /** The transaction that this page's form has created. */
  readonly createdTransID?: number
  /** Why a confirmation has moved no money. Shown on the receipt. */
  readonly refusal?: ErrorDetails | undefined
  /** The country of the company that is paid. Companies in both countries may have the same number. */
  readonly country?: 'MX' | 'US'
  /** The phone number to which this page has sent a code. */
  readonly newPhone?: string
}

export const historyEntry = () => (history.state ?? {}) as HistoryEntry
export const useHistoryEntry = () => useHistoryState<HistoryEntry | null>() ?? {}

/** What every new entry stores. With `isReplaced`, it takes the place of the current one. */
export const newHistoryEntry = (isReplaced = false): HistoryEntry => ({
  key: crypto.randomUUID(),
  before: isReplaced ? historyEntry().before : location.href,
})

/** Keeps what is already stored in the entry. */
export const addToHistoryEntry = (known: HistoryEntry) =>
  history.replaceState({ ...history.state, ...known }, '')
