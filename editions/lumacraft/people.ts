/*
 * Supplies the invented demo user, relatives with the same surname, friends, employer and area
 * code for this edition.
 */
import type { InventedPeople } from '../InventedPeople.ts'

export const people: InventedPeople = {
  demo: ['Ana', '', 'Quintero'],
  mother: ['Irma', '', 'Quintero'],
  brother: ['Hugo', '', 'Quintero'],
  friends: [
    ['Denise', '', 'Walker'],
    ['Ramiro', '', 'Lozano'],
  ],
  employer: 'Saguaro Stoneworks',
  areaCode: '602',
}
