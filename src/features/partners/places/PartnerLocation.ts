import type { Position } from '../../../../contract/haversineDistance'
import type { PartnerPlace } from '../../../../contract/PartnerPlace'
import { partners } from '../../../../contract/partners'

/** A counter where a partner takes or hands out cash. */
export interface PartnerLocation {
  readonly locationID: number
  readonly partnerID: number
  readonly name: string
  /** Empty when the partner has none on record. */
  readonly address: string
  readonly position: Position
}

/** Where a search begins until it is known where the user is. */
export const partnerDefaultCenter = (partnerID: number): Position =>
  partners.get(partnerID)?.counters?.center ?? { lat: 0, lng: 0 }

export const partnerLocationOf = (place: PartnerPlace): PartnerLocation => {
  const { addressFull, latitude, locationID, longitude, name, partnerID } = place
  const { lat, lng } = partnerDefaultCenter(partnerID)
  return {
    locationID: Number(locationID),
    partnerID,
    name,
    address: addressFull ?? '',
    position: { lat: latitude || lat, lng: longitude || lng },
  }
}
