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
  ['a phone without recent people', true, nobody, 'Device 0'],
  [
    'a phone whose recent people did not load',
    true,
    { ...nobody, recentLoadState: 'failed' },
    'Recent 0, Device 0',
  ],
  ['a phone that finds both', true, found(1, 2), 'recent 1, device 2'],
  ['a phone that finds recent people', true, found(1, 0), 'recent 1'],
  ['a phone that finds others', true, found(0, 1), 'device 1'],
  ['a phone that finds nobody', true, found(0, 0), 'Device 0'],
  ['a browser', false, some, 'Recent 1'],
  ['a browser without recent people', false, nobody, ''],
  ['a browser that finds nobody', false, found(0, 0), 'Recent 0'],
] as const)('%s', (_, hasAddressBook, state, expected) => {
  const sections = contactSections(state, hasAddressBook).map(({ contacts, hasTitle, kind }) => {
    const name = hasTitle ? kind.replace(/^./, (letter) => letter.toUpperCase()) : kind
    return `${name} ${contacts.length}`
  })
  expect(sections.join(', ')).toBe(expected)
})
