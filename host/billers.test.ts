/*
 * Searches for companies and adds them to a user's saved billers, through the calls of a test
 * host. There are two ways to add one: add takes a company that the host knows by its number, and
 * addByCheck sends the full address of a company that is paid by check. Each helper sends a
 * request that is valid by default, and a test changes single fields of it. The list from savedBy
 * shows what was really stored.
 */
import { expect, test } from 'vitest'
import { refusalOf, startTestHost } from './startTestHost.ts'
import type { TestClient } from './TestClient.ts'

const { signedIn } = startTestHost()

const search = (client: TestClient, changes: object = {}) => {
  const query = { vendorName: 'brightwell', vendorState: 'TX', vendorAccountNumber: 'A1-34 5', ...changes }
  return client.send('GET', `/server/billpay/v2/us/${client.userID}/searchVendor`, { query })
}
const add = (client: TestClient, changes: object = {}) => {
  const body = { billerAccountNo: '00415', billerID: '5550100105', billerName: 'Any name', ...changes }
  return client.send('POST', `/server/billpay/v2/us/${client.userID}/addVendor`, { body })
}
const addByCheck = (client: TestClient, changes: object = {}) => {
  const body = {
    userId: client.userID,
    vendorAccountNumber: 'Unit 4',
    vendorAddress: '9 Cactus Lane #2',
    vendorCity: "Coeur d'Alene",
    vendorName: 'Doña Inés Piano Lessons',
    vendorPhoneNumber: '2085550142',
    vendorState: 'ID',
    vendorZip: '83814',
  }
  return client.send('POST', '/server/billpay/v2/addPaperBiller', { body: { ...body, ...changes } })
}
const savedBy = async (client: TestClient) =>
  (await client.send('GET', '/server/billpay/v2/products')).body.USProducts

test('a search for part of a name finds all offices of the company in that state', async () => {
  const ana = await signedIn()
  const { searchResult } = (await search(ana)).body
  expect(searchResult.map((biller: { biller_city: string }) => biller.biller_city)).toEqual([
    'Austin',
    'El Paso',
    'Lubbock',
  ])
  // An unknown name, a state without offices and an unusable account number all get the same plain
  // answer, which isn't a refusal with a key.
  for (const changes of [{ vendorName: 'Nobody' }, { vendorState: 'CA' }, { vendorAccountNumber: '1-2 3' }]) {
    expect(await search(ana, changes)).toMatchObject({ status: 400, body: { searchResult: 'not found' } })
  }
  expect(refusalOf((await search(ana, { vendorName: 'Tumbleweed' })).body)).toBe('serverError')
})

test('both ways to add a company save it once, and only for this user', async () => {
  const [ana, luis] = [await signedIn(), await signedIn('luis@example.com')]
  const before = await savedBy(ana)
  const { addVendorResult, vendor } = (await add(ana)).body
  expect(addVendorResult).toBe('success')
  // The name in the request is ignored. The company is saved under the name that belongs to its
  // number.
  expect(vendor).toMatchObject({ accountNo: '00415', billerName: 'Bluebonnet Water', billerType: 1 })
  const { paperBiller } = (await addByCheck(ana)).body
  expect(paperBiller).toMatchObject({ accountNo: 'Unit 4', billerType: 2, state: 'ID' })
  expect(refusalOf((await add(ana)).body)).toBe('vendorExistedInList')
  // Case and separators don't count: "unit-4" is the same account number as "Unit 4".
  expect(refusalOf((await addByCheck(ana, { vendorAccountNumber: 'unit-4' })).body)).toBe(
    'duplicatePaperVendor',
  )
  // New companies go to the end of the list, and the two refused requests have left nothing
  // behind.
  expect(await savedBy(ana)).toEqual([...before, vendor, paperBiller])
  expect(await savedBy(luis)).not.toContainEqual(vendor)
})

// A "#" is accepted in the default street address but not in a city. The refused phone number has
// nine digits, one fewer than the default.
test.each([
  ['add', { billerAccountNo: '41-5' }, 'billerAccountNo'],
  ['add', { billerID: '1' }, 'noVendorSelected'],
  ['add', { billerID: '5550100108' }, 'thirdPartyOutage'],
  ['add', { billerID: '5550100107' }, 'noDebitBillPayAccount'],
  ['add by check', { vendorPhoneNumber: '208555014' }, 'vendorPhoneNumber'],
  ['add by check', { vendorCity: 'Boise #2' }, 'vendorCity'],
])('a request to %s with %j is refused', async (way, changes, key) => {
  const call = way === 'add' ? add : addByCheck
  expect(refusalOf((await call(await signedIn('luis@example.com'), changes)).body)).toBe(key)
})

test('only users with an address in the United States can add a company that is paid by check', async () => {
  // The request is the one accepted for Ana, so the refusal comes from the user's own address and
  // not from the company's.
  expect(refusalOf((await addByCheck(await signedIn('carmen@example.com'))).body)).toBe('userInvalidAddress')
})
