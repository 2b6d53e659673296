/*
 * Supplies the invented demo user, a family that shares both surnames, friends, employer and area
 * code for this edition.
 */
import type { InventedPeople } from '../InventedPeople.ts'

export const people: InventedPeople = {
  demo: ['Ana', 'Cruz', 'Santos'],
  mother: ['Luz', 'Cruz', 'Santos'],
  brother: ['Paolo', 'Cruz', 'Santos'],
  friends: [
    ['Grace', 'Reyes', 'Villanueva'],
    ['Jomar', '', 'Dizon'],
  ],
  employer: 'Bayside Garments Corp.',
  areaCode: '917',
}
