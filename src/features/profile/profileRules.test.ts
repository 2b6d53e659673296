import { expect, test } from 'vitest'
import { readCatalogue } from '../../../scripts/messageTexts'
import { signedOutUser } from '../../core/graphql/signedOutUser'
import { messageIdSuffix } from '../../ui/forms/validationErrors'
import { followProfile, type ProfileValues, profileValuesOf } from './ProfileValues'
import { checkReportName, validateProfile } from './validateProfile'

const visitor = signedOutUser('US')
const stored = profileValuesOf(
  {
    ...visitor,
    name: ['Ana', 'Lucía', 'Morales'],
    address: {
      ...visitor.address,
      line1: '418 Juniper Street',
      locality: 'San Antonio',
      region: 'TX',
      postcode: '78207',
    },
  },
  '',
)
const oldPhoto = 'https://files.example/7.jpg'
const newPhoto = 'data:image/jpeg;base64,AA=='
const home = { line1: 'Calle Jacaranda 52', line2: 'Centro', locality: 'Monterrey', postcode: '64010' }
const unfit = { name1: 'R2', name3: '', addressByCountry: {}, reportName: 'Bakery.' }

interface Options {
  readonly isFixed?: boolean
  readonly isBusiness?: boolean
  readonly storedPhoto?: string
}
const check = (changes: Partial<ProfileValues>, { isBusiness, isFixed, storedPhoto = '' }: Options) =>
  validateProfile(
    { ...stored, photo: storedPhoto, ...changes },
    {
      canEditPerson: !isFixed,
      hasReportName: isBusiness ?? false,
      storedName: ['Ana', 'Lucía', 'Morales c/o Vega'],
      storedPhoto,
    },
  )

test.each<[string, Partial<ProfileValues>, Options, object]>([
  ['an unchanged profile', {}, {}, { address: { countryCode: 'US', regionCode: 'TX' }, photoDelete: false }],
  ['a name without its spaces', { name1: ' D’Arcy ', name2: '' }, {}, { name1: 'D`Arcy', name2: '' }],
  [
    'only the address of the chosen country',
    {
      addressCountryCode: 'MX',
      addressByCountry: { ...stored.addressByCountry, MX: { ...home, regionCode: 'NLE' } },
    },
    {},
    { address: { ...home, countryCode: 'MX', regionCode: 'NLE' } },
  ],
  ['a new photo', { photo: newPhoto }, { storedPhoto: oldPhoto }, { photo: newPhoto, photoDelete: false }],
  ['a removed photo', { photo: '' }, { storedPhoto: oldPhoto }, { photoDelete: true }],
  ['fixed values, without a check', unfit, { isFixed: true, isBusiness: true }, { name1: 'R2' }],
  ['a hidden report name, without a check', { reportName: 'Bakery.' }, {}, { reportName: 'Bakery.' }],
  ['a stored name that is now invalid', { name3: 'Morales c/o Vega' }, {}, { name3: 'Morales c/o Vega' }],
  ['an empty report name', { reportName: '' }, { isBusiness: true }, { reportName: '' }],
])('a save sends %s', (_, changes, options, request) => {
  expect(check(changes, options)).toMatchObject({ error: null, value: request })
})

test.each<[Partial<ProfileValues>, readonly string[]]>([
  [
    unfit,
    [
      'address.line1.any.empty',
      'address.locality.any.empty',
      'address.postcode.any.empty',
      'address.regionCode.any.allowOnly',
      'address.regionCode.any.empty',
      'name1.string.regex.name.non-numeric',
      'name3.any.empty',
      'reportName.string.regex.base',
    ],
  ],
  [{ name3: 'Vega c/o Morales' }, ['name3.string.regex.name.no-address']],
  [{ addressCountryCode: '' }, ['address.countryCode.any.empty']],
  [{ reportName: `${'x'.repeat(101)}` }, ['reportName.string.max']],
  [{ currencyCode: 'XXX' }, ['currencyCode.any.allowOnly']],
])('a profile with %o is refused', (changes, errors) => {
  const found = check(changes, { isBusiness: true }).error?.details.map(messageIdSuffix)
  expect([...new Set(found)].sort()).toEqual(errors)
})

test('the form has a text for each error', () => {
  const refused = Object.entries(stored)
    .filter(([, value]) => typeof value === 'string')
    .flatMap(([name]) => ['', ' ', '7', '.', '@', 'x'.repeat(1000)].map((value) => ({ [name]: value })))
    .flatMap((changes) => check(changes, { isBusiness: true }).error?.details ?? [])
  const texts = readCatalogue('app')
  const isTold = (suffix: string) =>
    ['settings', 'default'].some((form) => `global.validation.${form}.${suffix}` in texts)
  expect([...new Set(refused.map(messageIdSuffix))].filter((suffix) => !isTold(suffix))).toEqual([])
})

test.each([
  ['', 'reportName.any.empty'],
  ['La Espiga.', 'reportName.string.regex.base'],
  ['La Espiga, S.A,', undefined],
])('when the user leaves the field, the report name "%s" has the error %s', (reportName, error) => {
  const [details] = checkReportName({ ...stored, reportName })?.details ?? []
  expect(details && messageIdSuffix(details)).toBe(error)
})

test('the form shows changes from another window, except in fields that the user is editing', () => {
  const edited = {
    ...stored,
    name2: 'Sol',
    addressByCountry: { ...stored.addressByCountry, CA: { ...home, regionCode: 'ON' } },
  }
  const now = {
    ...stored,
    name1: 'Anita',
    name2: 'Luz',
    addressCountryCode: 'MX',
    addressByCountry: { MX: { ...home, regionCode: 'NLE' } },
  }
  expect(followProfile(edited, stored, now)).toEqual({
    ...now,
    name2: 'Sol',
    addressByCountry: { ...edited.addressByCountry, ...now.addressByCountry },
  })
})

test('two windows can edit one address, and a language that was changed back is not an edit', () => {
  const addressWith = (changes: Partial<typeof home>) => ({
    addressByCountry: { US: { ...home, regionCode: 'TX', ...changes } },
  })
  const before = { ...stored, localesPreferred: ['en-US'], ...addressWith({}) }
  const edited = { ...before, localesPreferred: ['en-US'], ...addressWith({ line2: 'Apt 9' }) }
  const now = { ...before, localesPreferred: ['es-MX'], ...addressWith({ postcode: '78210' }) }
  expect(followProfile(edited, before, now)).toEqual({
    ...now,
    ...addressWith({ line2: 'Apt 9', postcode: '78210' }),
  })
})
