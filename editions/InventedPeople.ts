export type Name = readonly [first: string, middle: string, last: string]

/**
 * Invented people who know each other, for the stand-in host: an edition's demo user, her mother, her brother and two
 * friends. Everybody's e-mail address is the first name at example.com, so Rosa is one person in two editions.
 */
export interface InventedPeople {
  /** Ana in every edition. Journeys sign in as her, and the stand-in host's pages mention her. */
  readonly demo: readonly [first: 'Ana', middle: string, last: string]
  readonly mother: Name
  readonly brother: Name
  readonly friends: readonly Name[]
  readonly employer: string
  readonly areaCode: string
  /** The demo user has linked a bank account, and a paycard of her employer waits for her. */
  readonly hasLinkedAccounts?: true
}
