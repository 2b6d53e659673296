/**
 * Computes the great-circle distance between two points in degrees, treating the earth as a
 * sphere.
 */
export interface Position {
  readonly lat: number
  readonly lng: number
}

const earthRadiusKm = 6371
const radians = (degrees: number) => (degrees * Math.PI) / 180

/** In km, as the crow flies. */
export function haversineDistance(from: Position, to: Position) {
  const halfLat = radians(to.lat - from.lat) / 2
  // Across the date line, 359° gives the same squared sine as 1°.
  const halfLng = radians(to.lng - from.lng) / 2
  const chord =
    Math.sin(halfLat) ** 2 + Math.sin(halfLng) ** 2 * Math.cos(radians(from.lat)) * Math.cos(radians(to.lat))
  return earthRadiusKm * 2 * Math.atan2(Math.sqrt(chord), Math.sqrt(1 - chord))
}
