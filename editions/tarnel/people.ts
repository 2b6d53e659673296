/*
 * Supplies the invented demo user, relatives with the same surname, friends, employer and area
 * code for this edition.
 */
import type { InventedPeople } from '../InventedPeople.ts'

export const people: InventedPeople = {
  demo: ['Ana', '', 'Castillo'],
  mother: ['Elena', '', 'Castillo'],
  brother: ['Mateo', '', 'Castillo'],
  friends: [
    ['Rosa', '', 'Delgado'],
    ['Wei', '', 'Lin'],
  ],
  employer: 'Gulfway Packing',
  areaCode: '713',
}
