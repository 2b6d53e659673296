import type { PartnerPlace } from '../../contract/PartnerPlace.ts'
import { type CounterCurrency, partners } from '../../contract/partners.ts'

export interface Place extends Required<PartnerPlace> {
  readonly locationID: number
  readonly phone: string
}

interface Town {
  readonly name: string
  readonly postcode: string
  readonly lat: number
  readonly lng: number
  /** How many counters a partner has in the town. */
  readonly places: number
}

interface Country {
  readonly towns: readonly Town[]
  readonly streets: readonly string[]
  readonly businesses: readonly string[]
  readonly houseIn: (street: string, number: number) => string
}

const mexico: Country = {
  towns: [
    { name: 'Oaxaca', postcode: '68000', lat: 17.0654, lng: -96.7237, places: 32 },
    { name: 'San Isidro del Monte', postcode: '70283', lat: 17.0, lng: -96.0, places: 6 },
    { name: 'Ciudad de México', postcode: '06000', lat: 19.4326, lng: -99.1332, places: 14 },
    { name: 'Guadalajara', postcode: '44100', lat: 20.6767, lng: -103.3475, places: 10 },
    { name: 'Monterrey', postcode: '64000', lat: 25.6714, lng: -100.3095, places: 10 },
    { name: 'Tijuana', postcode: '22000', lat: 32.5332, lng: -117.0192, places: 6 },
  ],
  streets: [
    'Av. Juárez',
    'Calz. Madero',
    'Av. del Roble',
    'Calle Hidalgo',
    'Av. de los Símbolos',
    'Calle Morelos',
    'Calz. de la Noria',
  ],
  businesses: [
    'Farmacia La Esperanza',
    'Abarrotes Don Chuy',
    'Caja Monte Claro',
    'Papelería El Faro',
    'Farmacia El Roble',
    'Tienda Las Tres Hermanas',
    'Ferretería Nopal',
    'Abarrotes La Güera',
    'Casa de Cambio Jacaranda',
  ],
  houseIn: (street, number) => `${street} ${number}`,
}

const philippines: Country = {
  towns: [
    { name: 'Antipolo', postcode: '1870', lat: 14.566, lng: 121.19, places: 12 },
    { name: 'Quezon City', postcode: '1100', lat: 14.6507, lng: 121.0494, places: 16 },
    { name: 'Cebu City', postcode: '6000', lat: 10.3103, lng: 123.8938, places: 10 },
    { name: 'Davao City', postcode: '8000', lat: 7.0731, lng: 125.6128, places: 8 },
  ],
  streets: ['Mabini Street', 'Sampaguita Avenue', 'Rizal Street', 'Kalachuchi Street', 'Narra Avenue'],
  businesses: [
    'Mabini Pawnshop',
    'Aling Nena Store',
    'Botika ng Bayanihan',
    'Habagat Pawnshop',
    'Tindahan ni Mang Tomas',
    'Isla Remittance Center',
    'Perlas Pawnshop',
  ],
  houseIn: (street, number) => `${number} ${street}`,
}

const countries: Readonly<Record<CounterCurrency, Country>> = { MXN: mexico, PHP: philippines }

const kmPerDegree = 111.2
const goldenAngle = Math.PI * (3 - Math.sqrt(5))

/** The counters are spread all around the middle of each town. */
const placesIn = (partnerID: number, { businesses, houseIn, streets, towns }: Country): Place[] =>
  towns
    .flatMap((town) => Array.from({ length: town.places }, (_, index) => ({ index, town })))
    .map(({ index, town }, position) => {
      const km = 1.1 * Math.sqrt(index + 0.5) + 0.6 * Math.sin(index * 5)
      const angle = index * goldenAngle
      const house = houseIn(streets[index % streets.length] ?? '', 12 + ((position * 37) % 290))
      return {
        locationID: partnerID * 1000 + position + 1,
        partnerID,
        name: businesses[position % businesses.length] ?? '',
        addressFull: `${house}, ${town.postcode} ${town.name}`,
        latitude: town.lat + (km * Math.cos(angle)) / kmPerDegree,
        longitude: town.lng + (km * Math.sin(angle)) / kmPerDegree,
        phone: `555-01${String(position % 100).padStart(2, '0')}`,
      }
    })

/** The counters where partners take in and pay out cash. */
export const places: readonly Place[] = [...partners].flatMap(([id, { counters }]) =>
  counters ? placesIn(id, countries[counters.currencyCode]) : [],
)

export const placeOf = (partnerID: number, locationID: number) =>
  places.find((place) => place.partnerID === partnerID && place.locationID === locationID)
