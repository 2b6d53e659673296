import { beforeEach, expect, test } from 'vitest'
import type { ValidatedError } from '../contract/ValidatedError.ts'
import { demoPassword } from './seed/addUser.ts'
import { refusalOf, startTestHost } from './startTestHost.ts'
import type { TestClient } from './TestClient.ts'

const { control, lastMessage, newClient, parts, signedIn } = startTestHost()
let client: TestClient
beforeEach(async () => {
  client = await newClient().visit()
})

const handles = {
  appId: 1,
  countryCode: 'US',
  currencyCode: 'USD',
  email: 'Nadia@example.com',
  localesPreferred: 'en-US',
  phoneCountryCallingCode: '1',
  phoneNumber: '(210) 555-0177',
  type: 1,
}
const person = {
  ...handles,
  name1: 'Nadia',
  name2: '',
  name3: 'Ortega',
  password: 'Windy-Kitchen8',
  address: { line1: '1 Elm Street', locality: 'San Antonio', regionCode: 'TX', postcode: '78207' },
}
const run = async (name: string, input: object) => {
  const answer = (await client.run(name, { input })) as { error: ValidatedError | null; user?: object }
  return answer.error?.details[0]?.path.join('.') ?? answer.user ?? 'done'
}
const sentCode = () => /\d{6}/.exec(lastMessage())?.[0] ?? ''

test('users can sign up only after they have entered the code that was sent to them', async () => {
  expect(await run('SignUp', person)).toBe('tokenExpired')
  await run('SignUpClaimCredentials', handles)
  const code = sentCode()
  expect(await run('SignUp', { ...person, verification: code })).toBe('tokenExpired')
  expect(await run('SignUpConfirmMobileCode', { ...handles, confirmCode: code })).toBe('done')
  expect(await run('SignUp', { ...person, verification: 'none' })).toBe('tokenExpired')
  expect(await run('SignUp', { ...person, email: 'other@example.com', verification: code })).toBe(
    'tokenExpired',
  )
  expect(await run('SignUp', { ...person, verification: code })).toMatchObject({
    name: ['Nadia', '', 'Ortega'],
    profiles: { local: { phone: { value: '12105550177', verified: true }, email: { verified: false } } },
  })
  expect(await run('SignUpClaimCredentials', handles)).toBe('emailExists')
})

test('after five wrong codes, a new code is refused too', async () => {
  await run('SignUpClaimCredentials', handles)
  const guess = () => run('SignUpConfirmMobileCode', { ...handles, confirmCode: 'none' })
  for (let tries = 0; tries < 5; tries += 1) expect(await guess()).toBe('tokenInvalid')
  await run('SignUpRequestMobileCode', handles)
  expect(await run('SignUpConfirmMobileCode', { ...handles, confirmCode: sentCode() })).toBe(
    'rateLimitExceeded',
  )
})

test('the mailed link verifies the e-mail address in any browser', async () => {
  await run('SignUpSendEmailVerification', handles)
  const [, token = '', data = ''] = /token\/(\S+)\/data\/(\S+)/.exec(lastMessage()) ?? []
  expect(JSON.parse(decodeURIComponent(data))).toMatchObject({ email: 'Nadia@example.com', type: 1 })

  client = await newClient().visit()
  const verify = (email: string) => client.run('SignUpVerifyEmail', { appId: 1, email, token })
  expect(await verify('other@example.com')).toMatchObject({
    error: { details: [{ path: ['invalidToken'] }] },
  })
  expect(await verify(handles.email)).toMatchObject({ error: null, success: true })
  expect(await run('SignUp', { ...person, verification: token })).toMatchObject({
    name: ['Nadia', '', 'Ortega'],
  })
})

const proveByPhone = async (input: object) => {
  await run('SignUpClaimCredentials', input)
  const confirmCode = sentCode()
  await run('SignUpConfirmMobileCode', { ...input, confirmCode })
  return confirmCode
}
const proveByEmail = async (input: object) => {
  await run('SignUpSendEmailVerification', input)
  const [, token = ''] = /token\/(\S+)\/data/.exec(lastMessage()) ?? []
  await client.run('SignUpVerifyEmail', { appId: 1, email: handles.email, token })
  return token
}

test.each([
  ['phone', proveByEmail, proveByPhone, { phone: '+1 210 555 0177' }, { email: 'owner@example.com' }],
  ['email', proveByPhone, proveByEmail, { email: 'nadia@example.com' }, { phoneNumber: '210 555 0178' }],
])(
  'a mistyped %s gives its owner no access to the account, and the owner can still sign up with it',
  async (key, proveOther, prove, handle, own) => {
    await run('SignUp', { ...person, verification: await proveOther(handles) })

    client = await newClient().visit()
    const unverified = { error: { details: [{ path: [key], type: 'any.unverified' }] } }
    const reset = { method: key, ...handle }
    expect((await client.send('POST', '/server/user/forgot-password', { body: reset })).body).toMatchObject(
      unverified,
    )
    const ana = await signedIn()
    const find = await ana.send('GET', '/server/user/find', { query: { handle: Object.values(handle)[0] } })
    expect(find.body).toMatchObject(unverified)

    const owner = { ...person, ...own, name1: 'Olga' }
    expect(await run('SignUp', { ...owner, verification: await prove(owner) })).toMatchObject({
      name: ['Olga', '', 'Ortega'],
    })
    expect(
      (await ana.send('GET', '/server/user/find', { query: { handle: Object.values(handle)[0] } })).body,
    ).toHaveProperty('user')
  },
)

test('a number that a user has just replaced can be used to sign up only after it is verified', async () => {
  const ana = await signedIn()
  const change = { newPhoneCountryCallingCode: '1', newPhoneNumber: '2105550178', password: demoPassword }
  await ana.send('POST', '/server/user/change-phone', { body: change })
  const newcomer = { ...person, phoneNumber: '(210) 555-0101' }
  expect(await run('SignUp', { ...newcomer, verification: await proveByEmail(newcomer) })).toBe('phoneNumber')
  expect(await run('SignUp', { ...newcomer, verification: await proveByPhone(newcomer) })).toMatchObject({
    name: ['Nadia', '', 'Ortega'],
  })
})

test.each([
  'https://evil.example',
  'sign in at www.help.example',
  'GO.EXAMPLE',
  'Help-Me.Example',
  'x.example',
  'Ortega\nYour account is blocked',
  'Ortega\u2028Your account is blocked',
])('the name %j is refused, because others could take it for a link or a message from us', async (name3) => {
  const verification = await proveByPhone(handles)
  expect(await run('SignUp', { ...person, name3, verification })).toBe('name3')
})

test.each(['J.R.', 'Ma. Luisa', 'St.John', 'J.R.Cruz Jr.', 'Cruz-Sta.Maria'])(
  '%s is accepted as a name',
  async (name3) => {
    const verification = await proveByPhone(handles)
    expect(await run('SignUp', { ...person, name3, verification })).toMatchObject({
      name: expect.arrayContaining([name3]),
    })
  },
)

test('an unverified e-mail address gets no e-mails about transactions', async () => {
  await run('SignUp', { ...person, verification: await proveByPhone(handles) })
  await control('send-money', { from: 'ana@example.com', to: '+1 210 555 0177' })
  const [newest] = parts().outbox.messages()
  expect([newest?.to, newest?.body]).toEqual(['ana@example.com', expect.stringContaining('Nadia')])
})

test.each([
  ['the mailed link', handles],
  ['an earlier link, sent before the phone number was corrected,', { ...handles, phoneNumber: '2105550178' }],
])('after the sign-up, %s says that the account already exists', async (_, mailed) => {
  const tokenOfMail = await proveByEmail(mailed)
  await run('SignUp', { ...person, verification: await proveByEmail(handles) })
  client = await newClient().visit()
  const answer = await client.run('SignUpVerifyEmail', { appId: 1, email: handles.email, token: tokenOfMail })
  expect(refusalOf(answer)).toBe('emailExists')
})
