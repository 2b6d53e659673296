import { expect, test } from 'vitest'
import { moneyRefusals } from '../contract/moneyRefusals.ts'
import { refusalOf, startTestHost } from './startTestHost.ts'
import type { TestClient } from './TestClient.ts'

const { control, lastMessage, parts, signedIn } = startTestHost()

const picture = 'data:image/jpeg;base64,/9j/4AAQSkZJRg=='
const yearFromNow = (years: number) => `${new Date().getFullYear() + years}-06-15T12:00:00.000Z`
const card = {
  backImage: picture,
  documentCountryIssuer: 'MX',
  documentExpirationDate: yearFromNow(3),
  documentIssueDate: yearFromNow(-3),
  documentNumber: 'IDMEX 555-01',
  frontImage: picture,
  typeOfDocument: '31',
}
const send = (client: TestClient, changes: object = {}) =>
  client.run('CreatePhotoIdentificationCardNewDetails', {
    ...card,
    userId: client.userID,
    ...changes,
  }) as Promise<{ error: never; documents: { documentsUploaded: boolean } }>
const user = 'carmen@example.com'

test.each([
  ['a type of another country', { typeOfDocument: '34' }, 'typeOfDocument'],
  ['no number', { documentNumber: '  ' }, 'documentNumber'],
  ['no country', { documentCountryIssuer: '' }, 'documentCountryIssuer'],
  ['no expiry date', { documentExpirationDate: null }, 'documentExpirationDate'],
  ['an expiry date in the past', { documentExpirationDate: yearFromNow(-1) }, 'documentExpirationDate'],
  ['an issue date in the future', { documentIssueDate: yearFromNow(1) }, 'documentIssueDate'],
  ['no picture', { frontImage: '' }, 'frontImage'],
  ['an SVG picture', { frontImage: 'data:image/svg+xml;base64,PHN2Zz4=' }, 'frontImage'],
  ['a picture of more than 3 MB', { backImage: picture + 'A'.repeat(4 * 1024 ** 2) }, 'backImage'],
  ["another user's id", { userId: 1 }, 'userId'],
])('an identity card with %s is refused', async (_, changes, key) => {
  expect(refusalOf(await send(await signedIn(user), changes))).toBe(key)
})

const moneyCalls = Object.values(moneyRefusals)
  .flatMap(Object.keys)
  .filter((name) => !/(cancel|reject)$/.test(name))

test.each(moneyCalls)('%s is refused before the account is approved', async (name) => {
  const carmen = await signedIn(user)
  await control('review', { decision: 'refuse', user })
  const [method = '', path = ''] = name.split(' ')
  const answer = await carmen.send(method, path.replace(/:\w+/, String(carmen.userID)), { body: {} })
  expect(refusalOf(answer.body)).toBe('userNotApproved')
})

test('users can sign in before their account is approved, but can send money only afterwards', async () => {
  const carmen = await signedIn(user)
  await control('review', { decision: 'refuse', user })
  expect(lastMessage()).toContain('send them again')
  const tryToSend = () =>
    carmen.send('POST', '/server/wallet/transfer/v2', { body: {} }).then(({ body }) => refusalOf(body))
  expect(await tryToSend()).toBe('userNotApproved')
  expect(await carmen.run('UserQuery', { accountID: 0, userID: carmen.userID })).toMatchObject({
    userApproved: false,
  })

  expect(await send(carmen)).toMatchObject({ error: null, documents: { documentsUploaded: true } })
  await control('review', { decision: 'another-id' })
  expect(lastMessage()).toContain('sharp photos')
  expect(await carmen.run('UserQuery', { accountID: 0, userID: carmen.userID })).toMatchObject({
    documents: { documentsUploaded: false },
  })
  await send(carmen)
  await control('review', { decision: 'approve' })
  expect(await tryToSend()).not.toBe('userNotApproved')
  expect(parts().records.sentDocuments.size).toBe(0)
  expect(parts().records.identityCards.get(carmen.userID)?.number).toBe(card.documentNumber)
})
