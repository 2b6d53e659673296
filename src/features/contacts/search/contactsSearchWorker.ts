import { type ContactsSearch, contactsSearchFilter } from './contactsSearchFilter'

addEventListener('message', ({ data }: MessageEvent<ContactsSearch>) =>
  postMessage(contactsSearchFilter(data)),
)
