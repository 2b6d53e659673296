/** A partner's counter, where users hand in or pick up cash. */
export interface PartnerPlace {
  /** Some partners send the number as text. */
  readonly locationID: number | string
  readonly partnerID: number
  readonly name: string
  readonly addressFull?: string
  /** In degrees. 0 or missing if the partner has no position for the counter. */
  readonly latitude?: number
  readonly longitude?: number
}
