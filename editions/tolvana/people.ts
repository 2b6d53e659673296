/*
 * Supplies the invented demo user, relatives, friends and employer, and turns on linked accounts.
 * The mother has another surname.
 */
import type { InventedPeople } from '../InventedPeople.ts'

export const people: InventedPeople = {
  demo: ['Ana', 'Lucía', 'Morales'],
  mother: ['Carmen', '', 'Reyes'],
  brother: ['Luis', 'Ángel', 'Morales'],
  friends: [
    ['Teresa', '', 'Ibarra'],
    ['Rosa', '', 'Delgado'],
  ],
  employer: 'Mesquite Ridge Catering',
  areaCode: '210',
  hasLinkedAccounts: true,
}
