import { expect, test } from 'vitest'
import { messageIdSuffix } from '../../../ui/forms/validationErrors'
import { vendorCharacters, writtenIn } from './vendorCharacters'
import { validateAdd, validateCheckVendor, validateSearch } from './vendorSchemas'

const search = {
  userID: 7,
  vendorName: 'Bluebonnet Water',
  vendorState: 'TX',
  vendorAccountNumber: ' 00-41 B ',
}
const add = { billerAccountNo: '0041', billerID: '0012', billerName: 'Bluebonnet Water', userID: 7 }
const checkVendor = {
  userId: 7,
  vendorName: 'Doña Inés, Piano',
  vendorAddress: '9 Cactus Lane #2',
  vendorCity: "Coeur d'Alene",
  vendorState: 'ID',
  vendorZip: '83814-0042',
  vendorPhoneNumber: '2085550142',
  vendorAccountNumber: 'Unit 4',
}

test.each([
  ['search', { vendorName: ' ' }, 'vendorName.any.empty'],
  ['search', { vendorName: 'a'.repeat(129) }, 'vendorName.string.max'],
  ['search', { vendorState: '' }, 'vendorState.any.empty'],
  ['search', { vendorAccountNumber: '41/5' }, 'vendorAccountNumber.string.regex.base'],
  ['add', { billerAccountNo: '41B' }, 'billerAccountNo.string.regex.name.isNumeric'],
  ['add', { billerAccountNo: '1'.repeat(21) }, 'billerAccountNo.string.max'],
  ['check', { vendorName: 'a'.repeat(51) }, 'vendorName.string.max'],
  ['check', { vendorAddress: "9 O'Hara Lane" }, 'vendorAddress.string.regex.base'],
  ['check', { vendorAddress: '9'.repeat(81) }, 'vendorAddress.string.max'],
  ['check', { vendorCity: 'Boise #2' }, 'vendorCity.string.regex.base'],
  ['check', { vendorCity: 'a'.repeat(61) }, 'vendorCity.string.max'],
  ['check', { vendorZip: '838 14' }, 'vendorZip.string.regex.base'],
  ['check', { vendorPhoneNumber: '208555014' }, 'vendorPhoneNumber.string.length'],
  ['check', { vendorAccountNumber: '' }, 'vendorAccountNumber.any.empty'],
] as const)('the form "%s" refuses %j', (form, changes, suffix) => {
  const { error } = {
    search: () => validateSearch({ ...search, ...changes }),
    add: () => validateAdd({ ...add, ...changes }),
    check: () => validateCheckVendor({ ...checkVendor, ...changes }),
  }[form]()
  expect(error?.details.map(messageIdSuffix)).toEqual([suffix])
})

test('numbers keep their zeros, and a request contains only its own fields', () => {
  expect(validateSearch({ ...checkVendor, ...search }).value).toEqual({
    ...search,
    vendorAccountNumber: '00-41 B',
  })
  expect(validateAdd({ ...add, billerAccountNo: '00-41 5' }).value?.billerAccountNo).toBe('00415')
  expect(validateCheckVendor({ ...search, ...checkVendor }).value).toEqual(checkVendor)
})

test.each([
  ['vendorAddress', '9 Cañon Ln., Apt. #2', '9 Canon Ln Apt #2'],
  ['vendorCity', 'Coeur d’Alene', "Coeur d'Alene"],
  ['vendorZip', ' 83814–0042\n', '83814-0042'],
  ['vendorAccountNumber', '(555)\u00a00042/7', '555 00427'],
] as const)('%s turns the pasted text %j into %j', (name, pasted, written) => {
  expect(writtenIn(vendorCharacters[name], pasted)).toBe(written)
})
