import { type ContactsSearch, contactsSearchFilter } from './contactsSearchFilter'

/** What a search reads of a contact. Whole contacts would take a slow phone too long to copy at each key. */
export type CopiedContact = readonly [email: string | null, name: string, phoneKey: string | null]

/** Answers with the indexes of the contacts that match. */
addEventListener('message', ({ data: { contacts, text } }: MessageEvent<ContactsSearch<CopiedContact>>) => {
  const entries = contacts.map(([email, name, phoneKey], index) => ({ email, index, name, phoneKey }))
  postMessage(contactsSearchFilter({ contacts: entries, text }).map(({ index }) => index))
})
