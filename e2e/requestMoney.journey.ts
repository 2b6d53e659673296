import { expect, test } from 'vitest'
import { type App, home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

const calls = 'PUT /server/wallet/request-money'

/** Ana fills in a request of 12.50 to Luis and opens the confirmation. */
const fillRequest = async (ana: App) => {
  await ana.page.getByRole('link', { name: 'Request Money' }).click()
  await ana.enter('To', 'luis@example.com')
  await ana.press('Next')
  await ana.enter('Amount', '12.50')
  await ana.enter('Message (Optional)', 'For the bus')
  await ana.press('Next')
  await ana.sees('Confirm Request')
}

/** Ana sends the request. It waits for Luis on the page that opens. */
const ask = async (ana: App) => {
  await fillRequest(ana)
  await ana.press('Confirm')
  await ana.sees('Pending Request')
}

/** Luis sees a notice of the request and opens it on his home page. */
const open = async (luis: App) => {
  await luis.sees('You received a request for $12.50')
  await luis.page.getByRole('link', { name: /Request of \$12\.50.*For the bus/ }).click()
  await luis.sees('Ana Lucía Morales asks you for')
  await luis.page.getByRole('button', { name: 'Accept' }).waitFor()
}

const reject = async (luis: App, reason: string) => {
  await luis.press('Reject')
  await luis.enter('(Optional) Rejection Message', reason)
  await luis.page.keyboard.press('Enter')
}

const deafen = () => control('sockets', { refuse: true })

test.each<{
  name: string
  act: (ana: App, luis: App) => Promise<unknown>
  anaSees: string
  luisSees: string
  cents: number
}>([
  {
    name: 'Luis taps Accept twice',
    act: (_, { page }) =>
      page.getByRole('button', { name: 'Accept' }).evaluate((button: HTMLElement) => {
        button.click()
        button.click()
      }),
    anaSees: 'Receive Money Receipt',
    luisSees: 'Send Money Receipt',
    cents: 1250,
  },
  {
    name: 'the answer to Accept gets lost',
    act: async (_, luis) => {
      await control('next', { call: `${calls}/accept`, effect: 'drop' })
      await luis.press('Accept')
    },
    anaSees: 'Receive Money Receipt',
    luisSees: 'Send Money Receipt',
    cents: 1250,
  },
  {
    name: 'Luis has too little money at first',
    act: async (_, luis) => {
      await control('next', { call: `${calls}/accept`, effect: 'refuse:fundsUnavailable' })
      await luis.press('Accept')
      await luis.sees('You do not have enough money')
      await luis.press('Accept')
    },
    anaSees: 'Receive Money Receipt',
    luisSees: 'Send Money Receipt',
    cents: 1250,
  },
  {
    name: 'the account of Luis is not approved',
    act: async (_, luis) => {
      const user = 'luis@example.com'
      const { accounts } = (await control('records', { user })) as { accounts: { userID: number }[] }
      const userID = accounts[0]?.userID
      const payload = { id: userID, userID, userApproved: false }
      await control('push', { user, event: 'UserApproved', payload })
      await expect.poll(async () => (await luis.leftovers()).cache).toContain('"userApproved":false')
      await luis.press('Accept')
      await luis.sees('Your account is not approved.')
    },
    anaSees: 'Pending Request',
    luisSees: 'Pending Request',
    cents: 0,
  },
  {
    name: 'Luis pays and leaves at once',
    act: async (_, luis) => {
      await control('next', { call: `${calls}/accept`, effect: 'hold' })
      await luis.press('Accept')
      await luis.page.goBack()
      await luis.isHeld()
      await control('clear')
    },
    anaSees: 'Receive Money Receipt',
    luisSees: 'Recent Transactions',
    cents: 1250,
  },
  {
    name: 'Luis rejects the request and says why',
    act: async (ana, luis) => {
      await reject(luis, 'a<b')
      await luis.sees('Input contains disallowed characters')
      await luis.enter('(Optional) Rejection Message', 'I paid on Monday')
      await luis.press('Reject')
      await ana.sees('"I paid on Monday"')
    },
    anaSees: 'Rejected Request',
    luisSees: 'Rejected Transfer',
    cents: 0,
  },
  {
    name: 'the first rejection never arrives',
    act: async (_, luis) => {
      await control('next', { call: `${calls}/reject`, effect: 'fail', always: true })
      await reject(luis, 'Not mine')
      await luis.sees("This wasn't cancelled and is still waiting.")
      await control('clear')
      await luis.press('Reject')
    },
    anaSees: 'Rejected Request',
    luisSees: 'Rejected Transfer',
    cents: 0,
  },
  {
    name: 'Luis rejects while briefly offline',
    act: async (_, luis) => {
      const { page } = luis
      await luis.press('Reject')
      await page.getByLabel('(Optional) Rejection Message').waitFor()
      await luis.isAnswered()
      await page.context().setOffline(true)
      await Promise.all([page.waitForEvent('requestfailed'), luis.press('Reject')])
      await page.context().setOffline(false)
    },
    anaSees: 'Rejected Request',
    luisSees: 'Rejected Transfer',
    cents: 0,
  },
  {
    name: 'Ana cancels while Luis looks at it',
    act: (ana) => ana.press('Cancel'),
    anaSees: 'Recent Transactions',
    luisSees: 'Cancelled Transfer',
    cents: 0,
  },
  {
    name: 'Luis accepts after Ana has cancelled',
    act: async (ana, luis) => {
      await deafen()
      await ana.press('Cancel')
      await ana.waitForPath(home)
      await luis.press('Accept')
      await luis.sees('This transaction has already been cancelled.')
    },
    anaSees: 'Recent Transactions',
    luisSees: 'Cancelled Transfer',
    cents: 0,
  },
  {
    name: 'Ana cancels after Luis has paid',
    act: async (ana, luis) => {
      await deafen()
      await luis.press('Accept')
      await luis.sees('Send Money Receipt')
      await ana.press('Cancel')
      await ana.sees('This transaction has already been completed.')
    },
    anaSees: 'Receive Money Receipt',
    luisSees: 'Send Money Receipt',
    cents: 1250,
  },
  {
    name: 'one window accepts, another rejects',
    act: async (_, luis) => {
      const other = await luis.page.context().newPage()
      await other.goto(luis.page.url())
      await other.getByRole('button', { name: 'Accept' }).waitFor()
      await deafen()
      await other.getByRole('button', { name: 'Accept' }).click()
      await other.getByText('Send Money Receipt').waitFor()
      await reject(luis, 'Too late')
      await luis.sees('This transaction has already been completed.')
    },
    anaSees: 'Pending Request',
    luisSees: 'Send Money Receipt',
    cents: 1250,
  },
])('when $name, both users see the right page and balance', async ({ act, anaSees, cents, luisSees }) => {
  const [ana, luis] = await Promise.all([startApp({ user: 'ana' }), startApp({ user: 'luis' })])
  const before = await Promise.all([ana.balance(), luis.balance()])
  await ask(ana)
  await open(luis)
  await act(ana, luis)
  await ana.sees(anaSees)
  await luis.sees(luisSees)

  await control('clear')
  await Promise.all([ana.goTo('/dashboard'), luis.goTo('/dashboard')])
  await expect
    .poll(() => Promise.all([ana.balance(), luis.balance()]))
    .toEqual([(before[0] ?? 0) + cents, (before[1] ?? 0) - cents])
})

test('a request that was confirmed in another window stays open when this window leaves it', async () => {
  const ana = await startApp({ user: 'ana' })
  await fillRequest(ana)
  const other = await ana.page.context().newPage()
  await other.goto(ana.page.url())
  await other.getByRole('button', { name: 'Confirm' }).click()
  await ana.sees('Pending Request')
  await ana.press('Done')
  await ana.waitForPath(home)
  await ana.page.getByRole('link', { name: /Request of \$12\.50/ }).click()
  await ana.sees('Pending Request')
})

test('without live events, a request that two windows confirm still waits for its payer', async () => {
  const ana = await startApp({ user: 'ana' })
  await fillRequest(ana)
  await deafen()
  const other = await ana.page.context().newPage()
  await other.goto(ana.page.url())
  await other.getByRole('button', { name: 'Confirm' }).click()
  await other.getByText('Pending Request').waitFor()
  await ana.press('Confirm')
  await ana.waitForPath(new URL(other.url()).pathname)
  await ana.sees('Pending Request')
})

test('reload and Back open a step that makes sense, for both users', async () => {
  const [ana, luis] = await Promise.all([startApp({ user: 'ana' }), startApp({ user: 'luis' })])
  await ask(ana)
  await ana.page.reload()
  await ana.sees('Pending Request')
  // The request has been sent, so Back skips the form.
  await ana.page.goBack()
  await ana.waitForPath(home)

  await open(luis)
  const pending = luis.path()
  await luis.press('Reject')
  await luis.page.reload()
  await luis.sees('Are you sure you want to refuse to pay $12.50 to Ana')
  await luis.press('Back')
  await luis.waitForPath(pending)
  await luis.press('Back')
  await luis.waitForPath(home)
  await luis.goTo(pending)
  await luis.press('Accept')
  await luis.sees('Send Money Receipt')
  await luis.goTo(pending.replace('pending', 'reject'))
  await luis.sees('Send Money Receipt')
})
