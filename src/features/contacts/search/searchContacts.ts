import type { ContactEntry } from '../ContactEntry'
import { type ContactsSearch, contactsSearchFilter } from './contactsSearchFilter'
import type { CopiedContact } from './contactsSearchWorker'

let worker: Worker | undefined

interface Request {
  readonly search: ContactsSearch
  readonly answer: (found: readonly ContactEntry[]) => void
}

/** The worker answers in the order of the requests. */
const waiting: Request[] = []

/** In ms. A worker that takes longer has failed: its script may never arrive. */
const longestSearch = 1000

export const startSearchWorker = () => {
  if (worker) return
  worker = new Worker(new URL('./contactsSearchWorker.ts', import.meta.url), { type: 'module' })
  worker.onmessage = ({ data }: MessageEvent<readonly number[]>) => {
    const request = waiting.shift()
    request?.answer(data.flatMap((index) => request.search.contacts[index] ?? []))
  }
  worker.onerror = replaceWorker
}

/** From now on, the page itself searches the contacts, beginning with the open requests. */
const replaceWorker = () => {
  worker?.terminate()
  worker = undefined
  for (const { answer, search } of waiting.splice(0)) answer(contactsSearchFilter(search))
}

/** Searches a long list without holding up the page, if there is a worker. */
export const searchContacts = (search: ContactsSearch) =>
  new Promise<readonly ContactEntry[]>((answer) => {
    if (!worker) {
      answer(contactsSearchFilter(search))
      return
    }
    const request = { answer, search }
    waiting.push(request)
    const contacts = search.contacts.map(
      ({ email, name, phoneKey }): CopiedContact => [email, name, phoneKey],
    )
    worker.postMessage({ contacts, text: search.text })
    setTimeout(() => waiting.includes(request) && replaceWorker(), longestSearch)
  })
