import { expect, test } from 'vitest'
import { startTestHost } from './startTestHost.ts'
import type { TestClient } from './TestClient.ts'

const { control, parts, signedIn } = startTestHost()

const profile = {
  'address[countryCode]': 'MX',
  'address[line1]': 'Calle Jacaranda 52',
  'address[line2]': 'Centro',
  'address[locality]': 'Monterrey',
  'address[postcode]': '64010',
  'address[regionCode]': 'NLE',
  localesPreferred: 'es-MX',
  name1: 'Anita',
  name2: '',
  name3: 'Morales',
  photoDelete: 'false',
  currencyCode: 'MXN',
}
const jpeg = new Blob([new Uint8Array([0xff, 0xd8, 0xff])])

const save = async (client: TestClient, changes: Readonly<Record<string, string | Blob>> = {}) => {
  const form = new FormData()
  for (const [name, value] of Object.entries({ ...profile, userId: String(client.userID), ...changes })) {
    form.append(name, value)
  }
  const answer = await fetch(`${client.url('/server/user/settings/profile')}?_csrf=${client.csrfToken}`, {
    method: 'POST',
    headers: { cookie: client.cookie },
    body: form,
  })
  return answer.json()
}

test('a saved profile is sent to all open windows, and returned after the next sign-in', async () => {
  const ana = await signedIn()
  const pushed: string[] = []
  const { live } = parts()
  const push = live.push.bind(live)
  live.push = (userID, name, payload) => {
    pushed.push(name)
    push(userID, name, payload)
  }
  const saved = {
    address: { countryCode: 'MX', region: 'NLE' },
    currency: 'MXN',
    localesPreferred: ['es-MX'],
    name: ['Anita', '', 'Morales'],
    profiles: { local: { photos: { jpeg: 'data:image/jpeg;base64,/9j/' } } },
  }
  expect((await save(ana, { photo: jpeg })).user).toMatchObject(saved)
  live.push = push
  expect(pushed).toEqual(['UserProfileUpdated', 'UserCurrencyUpdated', 'UserPhotoUpdated'])

  const later = await signedIn()
  const variables = { accountID: later.accountID, userID: later.userID }
  expect(await later.run('UserQuery', variables)).toMatchObject(saved)
  expect((await save(ana)).user).toMatchObject(saved)
  expect((await save(ana, { photoDelete: 'true' })).user.profiles.local.photos.jpeg).toBe('')
})

test.each([
  ['name1', { name1: '' }],
  ['name3', { name3: 'M0rales' }],
  ['name2', { name2: 'evil.example/sign-in' }],
  ['address.line1', { 'address[line1]': '' }],
  ['address.countryCode', { 'address[countryCode]': 'PH' }],
  ['currencyCode', { currencyCode: 'pesos' }],
  ['photo', { photo: new Blob(['not a picture']) }],
  ['userId', { userId: '1' }],
])('a wrong %s is refused, and nothing changes', async (key, changes) => {
  const ana = await signedIn()
  const { error } = await save(ana, changes)
  expect(error.details[0].path.join('.')).toBe(key)
  expect(parts().records.users.get(ana.userID)?.name[0]).toBe('Ana')
})

test('users can change their profile even if their stored name breaks a newer rule', async () => {
  const ana = await signedIn()
  parts().records.changeUser(ana.userID, { name: ['Ana', '', 'Morales c/o Vega'] })
  expect((await save(ana, { name3: 'Morales c/o Vega' })).user).toMatchObject({ currency: 'MXN' })
})

test('an alert that is switched off is not mailed', async () => {
  const ana = await signedIn()
  const body = { isActive: false, method: 'email', notificationTypeID: 10 }
  const path = `/server/user/${ana.userID}/prefs/notification`
  expect((await ana.send('POST', path, { body })).body).toMatchObject({
    notificationUpdate: { id: 10, isActive: false },
  })
  await control('send-money')
  const addressees = parts()
    .outbox.messages()
    .map(({ to }) => to)
  expect(addressees).not.toContain('ana@example.com')
  expect(addressees).toContain('carmen@example.com')
})
