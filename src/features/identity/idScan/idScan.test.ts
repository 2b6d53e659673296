import { expect, test } from 'vitest'
import { applyIdScanResult, type IdScanAnswer } from './applyIdScanResult'
import { newIdScan, ID_SCAN_STATUS as STATUS } from './IdScan'
import { pictureProblem } from './pictureProblem'

test.each([
  [1536, 2048, ''],
  [1535, 2048, 'ID_Image_Error_Img_Small'],
  [3216, 4288, ''],
  [3217, 4288, 'ID_Image_Error_Img_Large'],
  [2048, 1536, ''],
  [2048, 1535, 'ID_Image_Error_Img_Small'],
  [2048, 2048, ''],
  [1000, 5000, 'ID_Image_Error_Img_Large'],
])('a picture of %i by %i has the problem "%s"', (width, height, problem) => {
  expect(pictureProblem({ width, height })).toBe(problem)
})

const values = (countryCode: string, documentType: 'driverLicense' | 'idCard') => ({
  countryCode,
  addressByCountry: {},
  cityOfBirth: '',
  countryOfBirth: countryCode,
  dateOfBirth: '',
  nationality: countryCode,
  stateOfBirth: '',
  idScan: { ...newIdScan(countryCode), documentType },
})
const answer = (result: NonNullable<IdScanAnswer['result']>): IdScanAnswer => ({ error: null, result })
const completed = { result: 'capture.completed', decision: 'result.scan.capture.id.approved', queryID: 'q1' }

test.each([
  ['MX', 'idCard', { ...completed, data: { country: 'MEX' } }, STATUS.SUCCESS],
  ['MX', 'idCard', { ...completed, data: { country: 'USA' } }, STATUS.SUCCESS],
  ['US', 'driverLicense', { ...completed, data: { country: 'MEX' } }, STATUS.COUNTRYCODE_MISMATCH],
  ['MX', 'idCard', { ...completed, decision: 'result.scan.capture.id.not.approved' }, STATUS.FAILURE],
  ['MX', 'idCard', { result: 'capture.image.error', queryID: 'q1' }, STATUS.FAILURE],
  ['MX', 'idCard', { result: 'something else', queryID: 'q1' }, STATUS.NETWORK_FAILURE],
] as const)(
  'in %s, a scan of the document "%s" with the result %o gets the status %i',
  (country, type, result, status) => {
    const { idScan } = applyIdScanResult(values(country, type), answer(result))
    expect(idScan).toMatchObject({ queryID: 'q1', status })
  },
)

test('the form is filled in with the data from the document', () => {
  const data = {
    country: 'USA',
    state: 'NLE',
    city: 'SAN PEDRO',
    zip: '66220',
    streetAddress1: 'CALLE ROBLE 7',
    streetAddress2: 'APT 4',
    streetAddress3: '',
    streetAddress4: 'BLDG C',
    yearOfBirth: '1990',
    monthOfBirth: 0,
    dayOfBirth: '7',
  }
  expect(applyIdScanResult(values('MX', 'idCard'), answer({ ...completed, data }))).toMatchObject({
    cityOfBirth: 'San Pedro',
    countryOfBirth: 'US',
    dateOfBirth: '1990-01-07',
    stateOfBirth: 'FOR',
    addressByCountry: {
      MX: { line1: 'Calle Roble 7', line2: 'Apt 4 Bldg C', locality: 'San Pedro', regionCode: 'NLE' },
    },
  })
  const withoutDay = { ...completed, data: { ...data, dayOfBirth: null } }
  expect(applyIdScanResult(values('MX', 'idCard'), answer(withoutDay)).dateOfBirth).toBe('')
})
