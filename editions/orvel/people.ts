import type { Circle } from '../Circle.ts'

export const people: Circle = {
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
