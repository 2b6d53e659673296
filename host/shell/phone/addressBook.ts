import type { DeviceContact } from '../../../contract/Shell.ts'

const portrait = (colour: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><path fill="${colour}" d="M0 0h40v40H0z"/><circle cx="20" cy="16" r="8" fill="#fff"/><path fill="#fff" d="M4 40a16 14 0 0 1 32 0"/></svg>`)}`

/** Invented people, sorted by name. Some have a wallet, the others can only be invited. */
const people: readonly (readonly [name: string, emails: string[], phones: string[], colour?: string])[] = [
  ['', ['front.desk@example.com'], []],
  ['Carmen Reyes', ['carmen@example.com'], ['+1 210 555 0102'], '#7a4e8a'],
  ['Farouk Idris', ['farouk.idris@example.com', 'f.idris@example.org'], []],
  ['Grace Villanueva', ['grace@example.com'], ['+63 917 555 0104'], '#2d7a6b'],
  ['Joy Abad', [], ['+63 917 555 0177', '(210) 555-0178']],
  ['Luis Morales', ['luis@example.com'], ['+1 210 555 0103']],
  ['Marta Herrera', ['marta@example.com'], ['+1 305 555 0102'], '#b2583e'],
  ['Rosa Delgado', ['rosa@example.com'], []],
  ['Sweetwater Bakery', [], ['(210) 555-0141']],
  ['Teresa Ibarra', ['teresa@example.com'], ['+1 210 555 0104']],
  ['Tomás Ferrer', ['tomas.ferrer@example.com'], ['+52 55 5555 0155']],
]

const values = (texts: readonly string[]) => texts.map((value) => ({ value }))

const addressBook: readonly DeviceContact[] = people.map(([name, emails, phones, colour], index) => ({
  id: String(index + 1),
  displayName: name || null,
  name: name ? { formatted: name } : null,
  emails: emails.length > 0 ? values(emails) : null,
  phoneNumbers: phones.length > 0 ? values(phones) : null,
  photos: colour ? values([portrait(colour)]) : null,
}))

export const contactsWith = (text: string) =>
  addressBook.filter(({ displayName, emails, phoneNumbers }) =>
    [
      displayName,
      ...(emails ?? []).map(({ value }) => value),
      ...(phoneNumbers ?? []).map(({ value }) => value),
    ].some((value) => value?.toLowerCase().includes(text.toLowerCase())),
  )
