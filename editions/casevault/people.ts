import type { InventedPeople } from '../InventedPeople.ts'

export const people: InventedPeople = {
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
