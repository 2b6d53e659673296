import { expect, test } from 'vitest'
import type { ContactEntry } from '../ContactEntry'
import type { ContactsState } from '../ContactsStore'
import { contactSections } from './contactSections'

const entry = { key: 'a', name: 'Ana' } as ContactEntry
const nobody: ContactsState = {
  contacts: [],
  loadState: 'loaded',
  permission: 'granted',
  recentContacts: [],
  recentLoadState: 'loaded',
  search: null,
}
const some = { ...nobody, contacts: [entry], recentContacts: [entry] }
const found = (recent: number, device: number): ContactsState => ({
  ...some,
  search: {
    text: 'a',
    isLoading: false,
    recentContacts: Array(recent).fill(entry),
    contacts: Array(device).fill(entry),
  },
})

// A capital letter means that the section has a title. The number says how many people are in it.
test.each([
  ['a phone', true, some, 'Recent 1, Device 1'],
  ['a phone without recent contacts', true, nobody, 'Device 0'],
  [
    'a phone if the recent contacts did not load',
    true,
    { ...nobody, recentLoadState: 'failed' },
    'Recent 0, Device 0',
  ],
  ['a phone if the search finds both', true, found(1, 2), 'recent 1, device 2'],
  ['a phone if the search finds only recent contacts', true, found(1, 0), 'recent 1'],
  ['a phone if the search finds only people from the address book', true, found(0, 1), 'device 1'],
  ['a phone if the search finds nobody', true, found(0, 0), 'Device 0'],
  ['a browser', false, some, 'Recent 1'],
  ['a browser without recent contacts', false, nobody, ''],
  ['a browser if the search finds nobody', false, found(0, 0), 'Recent 0'],
] as const)('the sections on %s', (_, hasAddressBook, state, expected) => {
  const sections = contactSections(state, hasAddressBook).map(({ contacts, hasTitle, kind }) => {
    const name = hasTitle ? kind.replace(/^./, (letter) => letter.toUpperCase()) : kind
    return `${name} ${contacts.length}`
  })
  expect(sections.join(', ')).toBe(expected)
})
