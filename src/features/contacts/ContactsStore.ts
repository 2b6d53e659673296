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

type LoadState = 'new' | 'loading' | 'loaded' | 'failed'

export interface ContactsState {
  /** The phone's address book; empty in a browser. */
  readonly contacts: readonly ContactEntry[]
  readonly loadState: LoadState
  readonly permission: ShellPermission | null
  /** People with whom money was exchanged, the latest first. */
  readonly recentContacts: readonly ContactEntry[]
  readonly recentLoadState: LoadState
  /** What was found for the text in the field; null while nothing is searched. */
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
  /** Absent in a browser. */
  readonly device: DeviceContacts | undefined
  /** Fails when the host can't be reached. */
  readonly fetchRecent: () => Promise<readonly RecentCounterparty[]>
}

/** A phone may take long over a huge address book; what was read by then has to do. */
const maximalReadingTime = 10_000

const typingPause = 500

/** The people to whom one user may want to send money. */
export class ContactsStore extends Store<ContactsState> {
  readonly #sources: Sources
  /** Ends with the next search, and with it the right to change anything. */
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

  /** Loads the list, or brings it up to date while the old one stays in sight. */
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

  /** Reads the phone's address book once. A refusal can be lifted in the phone's settings, so each call asks again. */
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
   * Leaves only people who match the text, at once: a fast user must not pick anybody else. When the typing pauses, the
   * phone is searched too, which may find more people. An empty text ends the search.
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
    const contacts = contactsSearchFilter({ contacts: known.contacts, text })
    const recentContacts = contactsSearchFilter({ contacts: known.recentContacts, text })
    const isLoading = device !== undefined && known.permission === 'granted'
    this.#change({ search: { text, recentContacts, contacts, isLoading } })
    if (!isLoading) return

    await new Promise((resolve) => setTimeout(resolve, typingPause))
    if (signal.aborted) return
    const found = (await device.read(text, signal).catch(() => [])).flatMap(deviceContactEntries)
    if (signal.aborted) return
    this.#change({
      contacts: byName(uniqueByKey([...this.get().contacts, ...found])),
      // New people come last, so that no row moves under a finger.
      search: { text, recentContacts, contacts: uniqueByKey([...contacts, ...found]), isLoading: false },
    })
  }

  /** What was typed while a list loaded has not been looked for in it. */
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
