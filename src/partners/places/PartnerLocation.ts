import { PARTNER_TYPE } from '../../../contract/enumerations'
import type { Position } from '../../../contract/haversineDistance'
import type { PartnerPlace } from '../../../contract/PartnerPlace'

/** A counter where a partner takes or hands out cash. */
export interface PartnerLocation {
  readonly locationID: number
  readonly partnerID: number
  readonly name: string
  /** Empty when the partner has none on record. */
  readonly address: string
  readonly position: Position
}

const mexico = { lat: 17, lng: -96 }
const centers: Readonly<Record<number, Position>> = {
  [PARTNER_TYPE.BTS]: mexico,
  [PARTNER_TYPE.INPAMEX]: mexico,
  [PARTNER_TYPE.SENDAH_REMIT]: { lat: 14.56, lng: 121.2 },
}

/** Where a search begins until it is known where the user is. */
export const partnerDefaultCenter = (partnerID: number) => centers[partnerID] ?? { lat: 0, lng: 0 }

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
