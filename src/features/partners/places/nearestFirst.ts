import { haversineDistance, type Position } from '../../../../contract/haversineDistance'
import type { PartnerLocation } from './PartnerLocation'

/** What was chosen comes before all others, however far the search has moved on. */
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
