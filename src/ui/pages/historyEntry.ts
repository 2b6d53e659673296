import { useHistoryState } from 'wouter/use-browser-location'
import type { ErrorDetails } from '../../../contract/ValidatedError'

/** What a page's entry in the browser's history knows, also after a reload. */
export interface HistoryEntry {
  /** A link from outside the client has led here. */
  readonly isLinked?: boolean
  /** The page has done its work, and leads on. */
  readonly isDone?: boolean
  /** What the form in here has created. */
  readonly createdTransID?: number
  /** Why a confirmation ended at this receipt without moving money. */
  readonly refusal?: ErrorDetails | undefined
  /** That of the company that is paid: both countries may use the same number. */
  readonly country?: 'MX' | 'US'
  /** The phone number to which this page had a code sent. */
  readonly newPhone?: string
}

export const historyEntry = () => (history.state ?? {}) as HistoryEntry
export const useHistoryEntry = () => useHistoryState<HistoryEntry | null>() ?? {}

/** What else the entry knows stays. */
export const addToHistoryEntry = (known: HistoryEntry) =>
  history.replaceState({ ...history.state, ...known }, '')
