import { expect, test } from 'vitest'
import { refusalOf, startTestHost } from './startTestHost.ts'
import type { TestClient } from './TestClient.ts'

const { parts, signedIn } = startTestHost()

const create = (client: TestClient, accountName: string, changes: object = {}, query: object = {}) =>
  client.send('POST', '/server/accounts/create', {
    query,
    body: { accountName, accountType: 2, userId: client.userID, ...changes },
  })
const rename = (client: TestClient, accountID: number, accountName: string) =>
  client.send('POST', '/server/accounts/update', {
    body: { accountID, accountName, isDuplicateAccountName: false, userId: client.userID },
  })

test('a user can open only five accounts besides the primary one and the card', async () => {
  const ana = await signedIn()
  for (const name of ['One', 'Two', 'Three', 'Four', 'Five']) {
    expect((await create(ana, name)).body).toMatchObject({ accountName: name, userID: ana.userID })
  }
  const refused = await create(ana, 'Six')
  expect([refused.status, refusalOf(refused.body)]).toEqual([400, 'accountLimitExceededError'])
})

test('a repeated call opens only one account', async () => {
  const ana = await signedIn()
  const query = { requestID: 'one-account' }
  const first = await create(ana, 'Holidays', {}, query)
  expect((await create(ana, 'Holidays', {}, query)).body).toEqual(first.body)
  expect(refusalOf((await create(ana, ' holidays ')).body)).toBe('isDuplicateAccountName')
})

test.each([
  ['', 'accountName'],
  ['   ', 'accountName'],
  ['x'.repeat(31), 'accountName'],
  ['HOLIDAYS', 'isDuplicateAccountName'],
])('the account name "%s" is refused', async (name, key) => {
  const ana = await signedIn()
  await create(ana, 'Holidays')
  const { accountID } = (await create(ana, 'Rent')).body
  expect(refusalOf((await create(ana, name)).body)).toBe(key)
  const answer = await rename(ana, accountID, name)
  expect([answer.status, refusalOf(answer.body)]).toEqual([200, key])
})

test('only the owner can rename an account, and the primary account keeps its name', async () => {
  const [ana, luis] = [await signedIn(), await signedIn('luis@example.com')]
  const { accountID } = (await create(ana, 'Holidays')).body
  expect(refusalOf((await rename(luis, accountID, 'Mine')).body)).toBe('userId')
  expect(refusalOf((await rename(ana, ana.accountID, 'Mine')).body)).toBe('unavailableFeature')
  expect((await rename(ana, accountID, 'holidays')).body).toMatchObject({ accountName: 'holidays' })
  expect(parts().records.accounts.get(accountID)?.accountName).toBe('holidays')
})
