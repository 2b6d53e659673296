import type { CountrySource } from './countryModules.ts'

const province = 'Province'

const philippineProvinces = {
  ILN: 'Ilocos Norte',
  MAN: 'Metro Manila',
  DVO: 'Davao Occidental',
  LAN: 'Lanao Del Norte',
  MSC: 'Misamis Occidental',
  MOU: 'Mountain Province',
  NEC: 'Negros Occidental',
  NCO: 'North Cotabato',
  NSA: 'Northern Samar',
  MDC: 'Occidental Mindoro',
  MDR: 'Oriental Mindoro',
  SLE: 'Southern Leyte',
  SUN: 'Surigao Del Norte',
  WSA: 'Western Samar',
  ZAN: 'Zamboanga Del Norte',
  ZAS: 'Zamboanga Del Sur',
  ZSI: 'Zamboanga Sibugay',
}

const addedCountries = {
  XK: 'Kosovo',
  CT: 'Cyprus (Northern)',
  IF: 'North Ireland',
  TX: 'St. Thomas',
  SP: 'Somaliland',
}

/** Countries for which partners have another name. Null stands for the source's name. */
const countryNames = {
  AX: 'Aland Islands',
  BN: null,
  BL: 'Saint Barthelemy',
  BQ: 'Bonaire',
  CD: 'Congo Democratic Republic of',
  CG: 'Congo-Brazzaville',
  CW: 'Curacao',
  FK: 'Falkland Islands (Malvinas)',
  GS: 'South Georgia and South Sandwich Islands',
  KG: 'Kyrghyz Republic',
  KP: 'Korea DPR',
  KR: 'Korea Rep.',
  MF: 'St. Martin',
  PS: 'Palestinian Authority',
  TF: null,
  PN: null,
  RE: 'Reunion Island',
  SH: 'St. Helena',
  ST: 'Sao Tome And Principe',
  SX: 'St. Maarten',
  VA: 'Holy See (Vatican City State)',
  VG: 'British Virgin Islands',
  VI: 'Virgin Islands (US)',
}

const englishNames: Readonly<Record<string, string>> = {
  Antike: 'Antique',
  Benget: 'Benguet',
  'Davao del Norte': 'Davao Del Norte',
  'Davao del Sur': 'Davao Del Sur',
  Gimaras: 'Guimaras',
  Keson: 'Quezon',
  Kirino: 'Quirino',
  Magindanaw: 'Maguindanao',
  Marinduke: 'Marinduque',
  Risal: 'Rizal',
  Sambales: 'Zambales',
  Sikihor: 'Siquijor',
  'Surigao del Su': 'Surigao Del Sur',
}

/**
 * Other names of the provinces above, which would be in the list twice. A newer source may have them under other codes.
 */
const doubledProvinces = new Set([
  'Cotabato',
  'Hilagang Iloko',
  'Hilagang Lanaw',
  'Hilagang Samar',
  'Hilagang Sambuwangga',
  'Hilagang Surigaw',
  'Kanlurang Mindoro',
  'Kanlurang Misamis',
  'Kanlurang Negros',
  'Katimogang Leyte',
  'Lalawigang Bukubundukin',
  'Samar',
  'Sambuwangga Sibugay',
  'Timog Sambuwangga',
])

/** The countries with the names that cash partners use for them. */
export const partnerCountriesOf = (source: CountrySource): CountrySource => {
  const countries = structuredClone(source)
  delete countries.AQ

  const philippines = countries.PH
  if (!philippines) throw new Error('The source of countries lacks the Philippines')
  for (const [code, name] of Object.entries(philippineProvinces)) {
    philippines.sub[`PH-${code}`] = { name, type: province }
  }
  for (const [code, name] of Object.entries(addedCountries)) {
    countries[code] = { name, override: true, sub: { [`${code}-1`]: { name, type: province } } }
  }
  for (const [code, name] of Object.entries(countryNames)) {
    const country = countries[code]
    if (!country) throw new Error(`The source of countries lacks ${code}`)
    countries[code] = { ...country, name: name ?? country.name, override: true }
  }
  for (const [key, subdivision] of Object.entries(philippines.sub)) {
    subdivision.name = englishNames[subdivision.name] ?? subdivision.name
    if (doubledProvinces.has(subdivision.name)) delete philippines.sub[key]
  }
  return countries
}
