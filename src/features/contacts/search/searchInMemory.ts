import { isPhoneShell } from '../../../core/services/shell'
import type { ContactEntry } from '../ContactEntry'
import { type ContactsSearch, contactsSearchFilter } from './contactsSearchFilter'

type Answer = (found: readonly ContactEntry[]) => void

let worker: Worker | null | undefined
/** The worker answers in the order in which it was asked. */
const waiting: { readonly search: ContactsSearch; readonly answer: Answer }[] = []

const startWorker = () => {
  const started = new Worker(new URL('./contactsSearchWorker.ts', import.meta.url), { type: 'module' })
  started.onmessage = ({ data }: MessageEvent<readonly ContactEntry[]>) => waiting.shift()?.answer(data)
  started.onerror = () => {
    worker = null
    for (const { answer, search } of waiting.splice(0)) answer(contactsSearchFilter(search))
  }
  return started
}

/** Searches a list without holding up the typing: a phone's address book can be long. */
export const searchInMemory = (search: ContactsSearch, mayUseWorker: boolean) =>
  new Promise<readonly ContactEntry[]>((answer) => {
    if (isPhoneShell && mayUseWorker && worker === undefined) worker = startWorker()
    if (!worker) {
      setTimeout(() => answer(contactsSearchFilter(search)))
      return
    }
    waiting.push({ search, answer })
    worker.postMessage(search)
  })
