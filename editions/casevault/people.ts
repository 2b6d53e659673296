import type { Circle } from '../Circle.ts'

export const people: Circle = {
  demo: ['Ana', '', 'Navarro'],
  mother: ['Gloria', '', 'Navarro'],
  brother: ['Ivan', '', 'Navarro'],
  friends: [
    ['Keisha', '', 'Brooks'],
    ['Samuel', '', 'Ortiz'],
  ],
  employer: 'Lakefront Movers',
  areaCode: '312',
}
