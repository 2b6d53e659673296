import { expect, test, vi } from 'vitest'
import { refusalOf, startTestHost } from './startTestHost.ts'
import type { TestClient } from './TestClient.ts'

const { parts, signedIn } = startTestHost()

test("a repeated invitation is sent once, in the inviter's language", async () => {
  const ana = await signedIn()
  const { records, outbox } = parts()
  const user = records.users.get(ana.userID)
  if (user) records.users.set(user.id, { ...user, localesPreferred: ['es-MX', 'en'] })
  const body = { appId: 1, email: 'new@example.com', localesPreferred: ['es-MX', 'en'], userId: ana.userID }
  for (const email of ['New@example.com', 'new@example.com']) {
    const { status } = await ana.send('POST', '/server/user/invite/email', { body: { ...body, email } })
    expect(status).toBe(200)
  }
  const sent = outbox.messages().filter(({ to }) => to === 'new@example.com')
  expect(sent.map(({ edition, subject }) => [edition, subject])).toEqual([
    ['tolvana', expect.stringContaining('te invita')],
  ])
})

test.each([
  ['email', (n: number) => ({ email: `new${n}@example.com` })],
  ['phone', (n: number) => ({ phoneNumber: `210 555 01${60 + n}` })],
])('a user can send only ten invitations by %s an hour', async (way, handleOf) => {
  const ana = await signedIn()
  parts().outbox.clear()
  const answers = []
  for (let invited = 0; invited < 12; invited += 1) {
    const answer = await ana.send('POST', `/server/user/invite/${way}`, { body: handleOf(invited) })
    answers.push(refusalOf(answer.body))
  }
  expect(answers).toEqual([...Array(10).fill(null), ...Array(2).fill('rateLimitExceeded')])
  expect(parts().outbox.messages().length).toBe(10)
})

test.each([
  ['newcomer@example.com', { user: { appID: 1 } }],
  // Checks only the first two, because more editions may have a Rosa.
  ['rosa@example.com', { users: { 0: { appID: 1 }, 1: { appID: 4 } } }],
  ['ana@example.com', { error: { details: [{ path: ['sessionUserId'] }] } }],
  ['nobody@example.com', { error: { details: [{ path: ['email'], type: 'any.invalid' }] } }],
  ['0210 555 0103', { error: { details: [{ path: ['phone'] }] } }],
  ['(210) 555-0103', { user: { appID: 1 } }],
  ['+1 210 555 0103', { user: { appID: 1 } }],
  // Her mother's number, without the calling code of Mexico.
  ['(818) 555-0112', { error: { details: [{ path: ['phone'], type: 'any.invalid' }] } }],
  ['+52 818 555 0112', { user: { appID: 1 } }],
  ['+1 (210) 555-0199', { error: { details: [{ path: ['phone'], type: 'any.invalid' }] } }],
])('a search for the user %s returns %j', async (handle, expected) => {
  const ana = await signedIn()
  const query = { handle, sessionUserId: ana.userID, allowAcrossApps: true }
  expect(await ana.send('GET', '/server/user/find', { query })).toMatchObject({ status: 200, body: expected })
})

test.each([
  ['transfer', 'to', 'from', 'accept'],
  ['request-money', 'from', 'to', 'confirm'],
])(
  "a %s shows another user's e-mail address or phone number only to users who have entered it",
  async (kind, other, own, end) => {
    const [ana, rosa] = [await signedIn(), await signedIn('rosa@example.com')]
    const push = vi.spyOn(parts().live, 'push')
    const body = {
      amount: 0.01,
      currencyCode: 'USD',
      [`${own}UserId`]: ana.userID,
      [`${other}UserHandle`]: '+1 (210) 555-0105',
      [`${other}UserId`]: rosa.userID,
    }
    const begun = (await ana.send('POST', `/server/wallet/${kind}/v2`, { body })).body
    const transactionId = begun.transaction.transID
    const ended = await ana.send('PUT', `/server/wallet/${kind}/${end}`, { body: { transactionId } })
    const learnedBy = async (client: TestClient) =>
      JSON.stringify([
        await client.run('AccountQuery', client),
        (await client.send('GET', `/server/wallet/user/${client.userID}/recentUsersTransactedWith`)).text,
        push.mock.calls.filter(([userID]) => userID === client.userID),
      ])

    const learned = JSON.stringify([begun, ended.body]) + (await learnedBy(ana))
    expect(learned).toContain('12105550105')
    expect(learned).not.toContain('rosa@example.com')
    const learnedByRosa = await learnedBy(rosa)
    expect(learnedByRosa).toContain('Lucía')
    expect(learnedByRosa).not.toMatch(/ana@example|5550101/)
  },
)
