/*
 * Supplies the invented demo user, relatives with the same last surname, friends and employer, and
 * turns on linked accounts.
 */
import type { InventedPeople } from '../InventedPeople.ts'

export const people: InventedPeople = {
  demo: ['Ana', 'Sofía', 'Herrera'],
  mother: ['Marta', '', 'Herrera'],
  brother: ['Andrés', '', 'Herrera'],
  friends: [
    ['Nadine', '', 'Joseph'],
    ['Omar', '', 'Salgado'],
  ],
  employer: 'Palmetto Linen Service',
  areaCode: '305',
  hasLinkedAccounts: true,
}
