import type { Position } from '../../../../contract/haversineDistance'
import type { PartnerPlace } from '../../../../contract/PartnerPlace'
import { outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'
import { type PartnerLocation, partnerLocationOf } from './PartnerLocation'

export const mostLocations = 25
const radius = 50

/** The partner's places around a position. Null if the host doesn't answer or refuses. */
export const fetchLocations = async (
  partnerID: number,
  { lat, lng }: Position,
): Promise<readonly PartnerLocation[] | null> => {
  const outcome = await outcomeOf<{ readonly locations?: readonly PartnerPlace[] }>(
    request
      .get('/server/wallet/fetch-locations')
      .query({ partnerID, lat, lng, numLocations: mostLocations, radius })
      .timeout(30_000),
  )
  if (outcome.kind !== 'done') return null
  return (outcome.value?.locations ?? [])
    .map(partnerLocationOf)
    .filter((location) => location.partnerID === partnerID)
}
