/** A counter at which a partner takes or hands out cash, as partners have it on record. */
export interface PartnerPlace {
  /** Some partners give its digits as text. */
  readonly locationID: number | string
  readonly partnerID: number
  readonly name: string
  readonly addressFull?: string
  /** In degrees; 0 or missing when the partner doesn't know. */
  readonly latitude?: number
  readonly longitude?: number
}
