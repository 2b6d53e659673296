export type Name = readonly [first: string, middle: string, last: string]

/** Invented people who know each other: an edition's demo user, her mother, her brother and two friends. */
export interface Circle {
  readonly demo: Name
  readonly mother: Name
  readonly brother: Name
  readonly friends: readonly Name[]
  readonly employer: string
  readonly areaCode: string
  /** The demo user has linked a bank account, and a paycard of her employer waits for her. */
  readonly hasLinkedAccounts?: true
}

/** Everybody's e-mail address is the first name at example.com, so Rosa is one person in two editions. */
export const circles: Readonly<Record<string, Circle>> = {
  tolvana: {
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
  },
  obrin: {
    demo: ['Ana', 'Cruz', 'Santos'],
    mother: ['Luz', 'Cruz', 'Santos'],
    brother: ['Paolo', 'Cruz', 'Santos'],
    friends: [
      ['Grace', 'Reyes', 'Villanueva'],
      ['Jomar', '', 'Dizon'],
    ],
    employer: 'Bayside Garments Corp.',
    areaCode: '917',
  },
  tarnel: {
    demo: ['Ana', '', 'Castillo'],
    mother: ['Elena', '', 'Castillo'],
    brother: ['Mateo', '', 'Castillo'],
    friends: [
      ['Rosa', '', 'Delgado'],
      ['Wei', '', 'Lin'],
    ],
    employer: 'Gulfway Packing',
    areaCode: '713',
  },
  quarrin: {
    demo: ['Ana', 'Sofía', 'Herrera'],
    mother: ['Marta', '', 'Herrera'],
    brother: ['Andrés', '', 'Herrera'],
    friends: [
      ['Nadine', '', 'Joseph'],
      ['Omar', '', 'Salgado'],
    ],
    employer: 'Palmetto Linen Service',
    areaCode: '305',
    hasLinkedAccounts: true,
  },
  lumacraft: {
    demo: ['Ana', '', 'Quintero'],
    mother: ['Irma', '', 'Quintero'],
    brother: ['Hugo', '', 'Quintero'],
    friends: [
      ['Denise', '', 'Walker'],
      ['Ramiro', '', 'Lozano'],
    ],
    employer: 'Saguaro Stoneworks',
    areaCode: '602',
  },
  orvel: {
    demo: ['Ana', '', 'Figueroa'],
    mother: ['Pilar', '', 'Figueroa'],
    brother: ['Tomás', '', 'Figueroa'],
    friends: [
      ['Claire', '', 'Vella'],
      ['Bruno', '', 'Ferrari'],
    ],
    employer: 'Harborline Cleaning',
    areaCode: '212',
  },
  casevault: {
    demo: ['Ana', '', 'Navarro'],
    mother: ['Gloria', '', 'Navarro'],
    brother: ['Ivan', '', 'Navarro'],
    friends: [
      ['Keisha', '', 'Brooks'],
      ['Samuel', '', 'Ortiz'],
    ],
    employer: 'Lakefront Movers',
    areaCode: '312',
  },
}
