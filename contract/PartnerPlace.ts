/** A counter at which a partner takes or hands out cash, as the host tells it. */
export interface PartnerPlace {
  readonly locationID: number
  readonly partnerID: number
  readonly name: string
  readonly addressFull: string
  readonly latitude: number
  readonly longitude: number
  readonly phone: string
}
