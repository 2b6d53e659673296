/*
 * Supplies the invented demo user, relatives with the same surname, friends, employer and area
 * code for this edition.
 */
import type { InventedPeople } from '../InventedPeople.ts'

export const people: InventedPeople = {
  demo: ['Ana', '', 'Figueroa'],
  mother: ['Pilar', '', 'Figueroa'],
  brother: ['Tomás', '', 'Figueroa'],
  friends: [
    ['Claire', '', 'Vella'],
    ['Bruno', '', 'Ferrari'],
  ],
  employer: 'Harborline Cleaning',
  areaCode: '212',
}
