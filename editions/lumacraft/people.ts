import type { Circle } from '../Circle.ts'

export const people: Circle = {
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
