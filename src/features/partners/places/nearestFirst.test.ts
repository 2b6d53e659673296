import { expect, test } from 'vitest'
import { PARTNER_TYPE } from '../../../../contract/enumerations'
import { nearestFirst } from './nearestFirst'
import { partnerLocationOf } from './PartnerLocation'

const locationAt = (locationID: number | string, latitude: number, longitude: number) =>
  partnerLocationOf({
    locationID,
    partnerID: PARTNER_TYPE.INPAMEX,
    name: 'La Esperanza',
    latitude,
    longitude,
  })

const [far, near, twin] = [locationAt(1, 17.3, -96), locationAt('2', 17.1, -96), locationAt(3, 17.1, -96)]
const center = { lat: 17, lng: -96 }

test.each([
  ['the nearest place comes first, and places at the same distance keep their order', undefined, [2, 3, 1]],
  ['the chosen place comes before all others', far, [1, 2, 3]],
  ['a chosen place outside the list comes first, too', locationAt(9, 25.6, -100.3), [9, 2, 3, 1]],
])('%s', (_, chosen, order) =>
  expect(nearestFirst([far, near, twin], center, chosen).map(({ locationID }) => locationID)).toEqual(order),
)

test('a place without a position is in the middle of its country', () =>
  expect(locationAt(4, 0, 0).position).toEqual(center))
