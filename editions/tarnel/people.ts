import type { Circle } from '../Circle.ts'

export const people: Circle = {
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
