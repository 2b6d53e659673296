import type { ShellPermission } from '../../../contract/Shell'
import { Store } from '../../core/services/Store'
import {
  type ContactEntry,
  deviceContactEntries,
  type RecentCounterparty,
  recentContactEntries,
  uniqueByKey,
} from './ContactEntry'
import type { DeviceContacts } from './deviceContacts'
import { contactsSearchFilter } from './search/contactsSearchFilter'
import { searchContacts } from './search/searchContacts'

type LoadState = 'new' | 'loading' | 'loaded' | 'failed'

export interface ContactsState {
  /** The phone's address book. Empty in a browser. */
  readonly contacts: readonly ContactEntry[]
  readonly loadState: LoadState
  readonly permission: ShellPermission | null
  /** People with whom money was exchanged, the latest first. */
  readonly recentContacts: readonly ContactEntry[]
  readonly recentLoadState: LoadState
  /** The results for the typed text. Null if the user isn't searching. */
  readonly search: FoundContacts | null
}

interface FoundContacts {
  readonly text: string
  readonly contacts: readonly ContactEntry[]
  readonly recentContacts: readonly ContactEntry[]
  /** The address book is still being searched. */
  readonly isLoading: boolean
}

interface Sources {
  /** Undefined in a browser. */
  readonly device: DeviceContacts | undefined
  /** Rejects if the host can't be reached. */
  readonly fetchRecent: () => Promise<readonly RecentCounterparty[]>
}

/**
 * In ms. A phone may need long to read a huge address book. After this time, the contacts that were read so far are
 * used.
 */
const maximalReadingTime = 10_000

const typingPause = 500

/** This many people fill the screen. */
const firstPeople = 30

/** The people to whom one user may want to send money. */
export class ContactsStore extends Store<ContactsState> {
  readonly #sources: Sources
  /** Aborted when the next search starts. An aborted search must not change anything. */
  #search = new AbortController()

  constructor(sources: Sources) {
    super({
      contacts: [],
      loadState: 'new',
      permission: null,
      recentContacts: [],
      recentLoadState: 'new',
      search: null,
    })
    this.#sources = sources
  }

  /** Loads the list. If there already is a list, it stays visible until the new one arrives. */
  loadRecentContacts = async () => {
    const { recentLoadState } = this.get()
    if (recentLoadState === 'loading') return
    if (recentLoadState !== 'loaded') this.#change({ recentLoadState: 'loading' })
    try {
      const recentContacts = recentContactEntries(await this.#sources.fetchRecent())
      this.#change({ recentContacts, recentLoadState: 'loaded' })
      this.#searchAgain()
    } catch {
      if (recentLoadState !== 'loaded') this.#change({ recentLoadState: 'failed' })
    }
  }

  /**
   * Reads the phone's address book once. As long as access is denied, each call checks again, because the user can
   * allow it in the phone's settings.
   */
  loadDeviceContacts = async () => {
    const { device } = this.#sources
    if (!device || this.get().loadState !== 'new') return
    this.#change({ loadState: 'loading' })
    try {
      const permission = await device.askPermission()
      this.#change({ permission, loadState: permission === 'granted' ? 'loading' : 'new' })
      if (permission !== 'granted') return
      const found = await device.read('', AbortSignal.timeout(maximalReadingTime))
      this.#change({ contacts: uniqueByKey(found.flatMap(deviceContactEntries)), loadState: 'loaded' })
    } catch {
      this.#change({ loadState: 'failed' })
    }
    this.#searchAgain()
  }

  /**
   * Shows the first people who match the text at once, so that a fast user can't pick the wrong person. When the user
   * pauses typing, all contacts are searched, and then the phone, which may find more people. An empty text ends the
   * search.
   */
  search = async (typed: string) => {
    this.#search.abort()
    this.#search = new AbortController()
    const { signal } = this.#search
    const text = typed.trim()
    if (!text) {
      this.#change({ search: null })
      return
    }
    const { device } = this.#sources
    const known = this.get()
    const isLoading = device !== undefined && known.permission === 'granted'
    const firstOf = (contacts: readonly ContactEntry[]) =>
      contactsSearchFilter({ contacts, text, limit: firstPeople })
    this.#change({
      search: {
        text,
        recentContacts: firstOf(known.recentContacts),
        contacts: firstOf(known.contacts),
        isLoading,
      },
    })

    await new Promise((resolve) => setTimeout(resolve, typingPause))
    if (signal.aborted) return
    const [recentContacts, contacts] = await Promise.all([
      searchContacts({ contacts: known.recentContacts, text }),
      searchContacts({ contacts: known.contacts, text }),
    ])
    if (signal.aborted) return
    this.#change({ search: { text, recentContacts, contacts, isLoading } })
    if (!isLoading) return

    const read = (await device.read(text, signal).catch(() => [])).flatMap(deviceContactEntries)
    // The phone also finds people by the end of their address, such as ".com".
    const found = await searchContacts({ contacts: read, text })
    if (signal.aborted) return
    this.#change({
      contacts: byName(uniqueByKey([...this.get().contacts, ...read])),
      // New people are added at the end, so that no row moves under the user's finger.
      search: { text, recentContacts, contacts: uniqueByKey([...contacts, ...found]), isLoading: false },
    })
  }

  /** Text that was typed while a list was loading hasn't been searched for in that list. */
  #searchAgain() {
    const { search } = this.get()
    if (search) void this.search(search.text)
  }

  #change(changes: Partial<ContactsState>) {
    this.set({ ...this.get(), ...changes })
  }
}

const byName = (entries: readonly ContactEntry[]) => {
  const { compare } = new Intl.Collator()
  return entries.toSorted((a, b) => compare(a.name, b.name))
}
