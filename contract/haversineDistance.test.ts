/*
 * Checks `haversineDistance` against known lengths of one degree of longitude.
 */
import { expect, test } from 'vitest'
import { haversineDistance } from './haversineDistance'

// At 60° a degree is half as long, since cos 60° = 0.5.
test.each([
  ['along the equator', { lat: 0, lng: 0 }, { lat: 0, lng: 1 }, 111.19],
  ['far from the equator', { lat: 60, lng: 0 }, { lat: 60, lng: 1 }, 55.6],
  ['across the date line', { lat: 0, lng: 179.5 }, { lat: 0, lng: -179.5 }, 111.19],
])('distance %s', (_, from, to, km) => expect(haversineDistance(from, to)).toBeCloseTo(km, 1))
