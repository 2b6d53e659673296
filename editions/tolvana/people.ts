import type { Circle } from '../Circle.ts'

export const people: Circle = {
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
