/** Finds the counters of cash partners. */

import { haversineDistance } from '../../contract/haversineDistance.ts'
import { places } from '../seed/places.ts'
import type { SignedInCalls } from '../transport/restCalls.ts'

/**
 * Picks one partner's places from the seed list, measures each against the given position and
 * returns those within the radius. The list is sorted before it is cut to `numLocations`, so the
 * places left out are the farthest.
 */
export const placesCalls: SignedInCalls = {
  /** The partner's counters near a position, nearest first. `radius` is in km. */
  'GET /server/wallet/fetch-locations': ({ query }) => {
    const partnerID = query.integer('partnerID')
    const center = { lat: query.number('lat'), lng: query.number('lng') }
    // The limit itself is included: with a radius of 5, a place at 5 km stays and one at 5.1 km is
    // dropped.
    const radius = query.number('radius')
    return {
      locations: places
        .filter((place) => place.partnerID === partnerID)
        .map((place) => ({
          place,
          km: haversineDistance(center, { lat: place.latitude, lng: place.longitude }),
        }))
        .filter(({ km }) => km <= radius)
        .sort((one, other) => one.km - other.km)
        .slice(0, query.integer('numLocations'))
        .map(({ place }) => place),
    }
  },
}
