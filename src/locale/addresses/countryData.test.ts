/*
 * Pins some known facts about the country data: the two lists of countries, calling codes,
 * subdivisions and the sort order. The data itself comes from virtual modules, so these samples
 * show when it has changed in a way that users would notice.
 */
import { expect, test } from 'vitest'
import { countryCodeToPhoneCode } from './countryCodeToPhoneCode'
import { getCountryData } from './countryData'
import { countryStringCompare } from './countryStringCompare'
import { loadSubdivisions } from './subdivisions'

test("only editions with cash partners use the partners' list of countries", () => {
  const partners = getCountryData({ hasPartnerCountries: true })
  const standard = getCountryData({})
  // Each list has a country that the other lacks: AQ is only in the standard one, CT only in that
  // of the partners.
  expect([partners.has('AQ'), standard.has('AQ')]).toEqual([false, true])
  expect([partners.get('CT')?.name, standard.get('CT')]).toEqual(['Cyprus (Northern)', undefined])
  expect(partners.get('KR')).toMatchObject({ name: 'Korea Rep.', currency: ['KRW'], override: true })
  expect(standard.get('KR')?.name).toBe('Korea, Republic of')
  expect(standard.get('KR')?.override).toBeUndefined()
})

test.each([
  ['MX', '52'],
  ['PH', '63'],
  ['US', '1'],
  ['CT', undefined],
])('phones in %s begin with %s', (countryCode, callingCode) => {
  // CT has no calling code, and the lookup gives undefined for it.
  expect(countryCodeToPhoneCode(countryCode)).toBe(callingCode)
})

test('each province of the Philippines is listed once, with its English name', async () => {
  const provinces = (await loadSubdivisions('PH')).filter(({ type }) => type === 'Province')
  const names = provinces.map(({ name }) => name)
  expect(provinces).toContainEqual({ code: 'MAN', name: 'Metro Manila', type: 'Province' })
  expect(names).toEqual(expect.arrayContaining(['Western Samar', 'Quezon', 'Siquijor', 'Surigao Del Norte']))
  // These are Filipino forms, such as "Kanlurang" for "Western". Samar is matched only as a whole
  // name, so "Western Samar" passes.
  expect(names.filter((name) => /Hilagang|Kanlurang|Timog|Keson|^Samar$/.test(name))).toEqual([])
  expect(new Set(names).size).toBe(names.length)
})

test.each([
  ['GB', 'ENG', 'England'],
  ['FR', '75', 'Paris'],
  ['CT', '1', 'Cyprus (Northern)'],
])('%s has the region %s', async (countryCode, code, name) => {
  expect(await loadSubdivisions(countryCode)).toContainEqual(expect.objectContaining({ code, name }))
})

test('the countries of most users come first', () => {
  const names = ['Zambia', 'Mexico', 'Åland Islands', 'Brazil', 'United States']
  // The first two are pinned; the rest follow English collation, where Å sorts as a kind of A.
  // Comparing by character codes would put it after Zambia.
  expect(names.sort((a, b) => countryStringCompare(a, b, 'en'))).toEqual([
    'United States',
    'Mexico',
    'Åland Islands',
    'Brazil',
    'Zambia',
  ])
})
