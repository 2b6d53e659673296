import { haversineDistance, type Position } from '../../../../contract/haversineDistance'
import type { PartnerLocation } from './PartnerLocation'

/** The chosen place comes first, even if the search has moved far away from it. */
export const nearestFirst = (
  locations: readonly PartnerLocation[],
  center: Position,
  chosen: PartnerLocation | undefined,
) => {
  const others = locations
    .filter(({ locationID }) => locationID !== chosen?.locationID)
    .map((location) => ({ km: haversineDistance(location.position, center), location }))
    .sort((one, other) => one.km - other.km)
    .map(({ location }) => location)
  return [...(chosen ? [chosen] : []), ...others]
}
