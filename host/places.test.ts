import { expect, test } from 'vitest'
import { PARTNER_TYPE } from '../contract/enumerations.ts'
import { type Place, placeOf } from './seed/places.ts'
import { startTestHost } from './startTestHost.ts'

const { signedIn } = startTestHost()

test("a search for a partner's counters returns the nearest ones, and none that are far away", async () => {
  const ana = await signedIn()
  const placesNear = async (lat: number, lng: number) => {
    const query = { partnerID: PARTNER_TYPE.INPAMEX, lat, lng, numLocations: 25, radius: 50 }
    const { body } = await ana.send('GET', '/server/wallet/fetch-locations', { query })
    return body.locations as Place[]
  }
  const inOaxaca = await placesNear(17.0654, -96.7237)
  expect(inOaxaca).toHaveLength(25)
  expect(inOaxaca.every(({ addressFull }) => addressFull.endsWith('Oaxaca'))).toBe(true)
  const [nearest] = inOaxaca
  expect(nearest && placeOf(PARTNER_TYPE.INPAMEX, nearest.locationID)).toEqual(nearest)
  expect(await placesNear(34.05, -118.24)).toEqual([])
})
