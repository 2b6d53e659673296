import type { Position } from '../../../../contract/haversineDistance'
import type { PartnerPlace } from '../../../../contract/PartnerPlace'
import { partners } from '../../../../contract/partners'

/** A counter where a partner accepts or pays out cash. */
export interface PartnerLocation {
  readonly locationID: number
  readonly partnerID: number
  readonly name: string
  /** Empty if the partner has no address for this place. */
  readonly address: string
  readonly position: Position
}

/** The centre of a search until the user's position is known. */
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
