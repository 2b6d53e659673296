import type { Route } from 'playwright-core'
import { expect, test } from 'vitest'
import { onPhone } from './onPhone'
import { type App, home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

const initiate = 'POST /server/wallet/transfer/v2'
const accept = 'PUT /server/wallet/transfer/accept'

/** Taps a button twice before the client can draw anything. */
const tapTwice = ({ page }: App, name: string) =>
  page.getByRole('button', { name, exact: true }).evaluate((button: HTMLElement) => {
    button.click()
    button.click()
  })

/** Fills in the form. The journey itself presses the button. */
const fillAmount = async (app: App, to: string, amount: string) => {
  await app.press('Send')
  await app.enter('To', to)
  await app.press('Next')
  await app.enter('Amount', amount)
}

const confirm = async (app: App) => {
  await app.sees('Confirm Transfer')
  await app.press('Confirm')
}

/** Opens the transfer in another window of the same browser and presses a button there. */
const inAnotherWindow = async ({ page }: App, button: string) => {
  const other = await page.context().newPage()
  await other.goto(page.url())
  await other.getByRole('button', { name: button, exact: true }).click()
  // This window has no earlier page, but its buttons must still lead into the wallet.
  await other.waitForURL((url) => url.host !== '' && !url.pathname.endsWith('/confirm'))
  await other.close()
}

test('a transfer changes the balances of both users, to the cent', async () => {
  const [ana, luis] = await Promise.all([startApp({ user: 'ana' }), startApp({ user: 'luis' })])
  const before = await Promise.all([ana.balance(), luis.balance()])

  await ana.sendMoney({ to: 'luis@example.com', amount: '25.40', message: 'For the bus' })
  await confirm(ana)
  await ana.sees('Send Money Receipt')
  await ana.page.reload()
  await ana.sees('"For the bus"')

  await luis.sees(/Received \$25\.40/)
  await ana.press('Done')
  await expect
    .poll(() => Promise.all([ana.balance(), luis.balance()]))
    .toEqual([(before[0] ?? 0) - 2540, (before[1] ?? 0) + 2540])
})

test.each<{ name: string; send: (app: App) => Promise<void>; sees: string | RegExp; moves: number }>([
  {
    name: 'every button is tapped twice',
    send: async (app) => {
      await tapTwice(app, 'Next')
      await app.sees('Confirm Transfer')
      await tapTwice(app, 'Confirm')
    },
    sees: 'Send Money Receipt',
    moves: 1,
  },
  {
    name: 'both answers get lost',
    send: async (app) => {
      await control('next', { call: initiate, effect: 'drop' })
      await control('next', { call: accept, effect: 'drop' })
      await app.press('Next')
      await confirm(app)
    },
    sees: 'Send Money Receipt',
    moves: 1,
  },
  {
    name: 'the user retries after an outage',
    send: async (app) => {
      await control('next', { call: initiate, effect: 'drop', always: true })
      await app.page.clock.install()
      await app.press('Next')
      const retry = app.page.getByRole('button', { name: 'Retry' })
      await expect.poll(() => app.page.clock.fastForward(8000).then(() => retry.isVisible())).toBe(true)
      await control('clear')
      await retry.click()
      await confirm(app)
    },
    sees: 'Send Money Receipt',
    moves: 1,
  },
  {
    name: 'the confirmation takes 35 seconds',
    send: async (app) => {
      const { page } = app
      let answer = () => {}
      const isTime = new Promise<void>((resolve) => {
        answer = resolve
      })
      await page.route('**/transfer/accept*', (route) => isTime.then(() => route.continue()))
      await app.press('Next')
      await app.sees('Confirm Transfer')
      await page.clock.install()
      await app.press('Confirm')
      await page.clock.fastForward(35_000)
      expect(await page.locator('#next').isDisabled()).toBe(true)
      expect(await page.locator('#prev').isDisabled()).toBe(true)
      answer()
    },
    sees: 'Send Money Receipt',
    moves: 1,
  },
  {
    name: 'the first confirmation never arrives',
    send: async (app) => {
      await app.press('Next')
      await app.sees('Confirm Transfer')
      await control('next', { call: accept, effect: 'fail', always: true })
      await app.press('Confirm')
      await app.sees("This hasn't gone through.")
      await control('clear')
      await app.press('Confirm')
    },
    sees: 'Send Money Receipt',
    moves: 1,
  },
  {
    name: 'Cancel fails and the user confirms',
    send: async (app) => {
      const call = 'PUT /server/wallet/transfer/cancel'
      const notCancelled = app.page.getByText("This wasn't cancelled and is still waiting.")
      await app.press('Next')
      await app.sees('Confirm Transfer')
      await control('next', { call, effect: 'refuse:invalidTransactionUpdate' })
      await app.press('Cancel')
      await app.sees('This transaction can no longer be changed.')
      await notCancelled.waitFor()
      await control('next', { call, effect: 'fail', always: true })
      await app.press('Cancel')
      await notCancelled.waitFor({ state: 'detached' })
      await notCancelled.waitFor()
      await app.press('Confirm')
    },
    sees: 'Send Money Receipt',
    moves: 1,
  },
  {
    name: 'the user cancels after a lost answer',
    send: async (app) => {
      await app.press('Next')
      await app.sees('Confirm Transfer')
      await control('sockets', { refuse: true })
      await control('next', { call: accept, effect: 'drop', always: true })
      await control('next', { call: 'ReloadQuery', effect: 'fail', always: true })
      await app.press('Confirm')
      await app.sees("We don't know yet")
      await app.press('Cancel')
      await app.sees('This transaction has already been completed.')
      await control('clear')
    },
    sees: 'Send Money Receipt',
    moves: 1,
  },
  {
    name: 'a gateway refuses after the host acts',
    send: async (app) => {
      await app.press('Next')
      await app.sees('Confirm Transfer')
      await control('sockets', { refuse: true })
      await app.page.route('**/transfer/accept*', async (route) => {
        await route.fetch()
        await route.fulfill({ status: 429, json: { error: 'Too Many Requests' } })
      })
      await app.press('Confirm')
    },
    sees: 'Send Money Receipt',
    moves: 1,
  },
  {
    name: 'a gateway refuses before the host acts',
    send: async (app) => {
      await app.press('Next')
      await app.sees('Confirm Transfer')
      const refuse = (route: Route) => route.fulfill({ status: 429, json: { error: 'Too Many Requests' } })
      await app.page.route('**/transfer/accept*', refuse, { times: 1 })
      await app.press('Confirm')
      await app.sees("This hasn't gone through.")
      await app.press('Confirm')
    },
    sees: 'Send Money Receipt',
    moves: 1,
  },
  {
    name: 'one window confirms, another goes back',
    send: async (app) => {
      await app.press('Next')
      await app.sees('Confirm Transfer')
      await control('sockets', { refuse: true })
      await inAnotherWindow(app, 'Confirm')
      await app.page.goBack()
    },
    sees: 'Send Money Receipt',
    moves: 1,
  },
  {
    name: 'another window confirms',
    send: async (app) => {
      await app.press('Next')
      await app.sees('Confirm Transfer')
      await inAnotherWindow(app, 'Confirm')
    },
    sees: 'Send Money Receipt',
    moves: 1,
  },
  {
    name: 'two windows confirm',
    send: async (app) => {
      await app.press('Next')
      await app.sees('Confirm Transfer')
      await control('sockets', { refuse: true })
      await inAnotherWindow(app, 'Confirm')
      await app.press('Confirm')
      await app.sees('This transaction has already been completed.')
    },
    sees: 'Send Money Receipt',
    moves: 1,
  },
  {
    name: 'one window cancels, another confirms',
    send: async (app) => {
      await app.press('Next')
      await app.sees('Confirm Transfer')
      await control('sockets', { refuse: true })
      await inAnotherWindow(app, 'Back')
      await app.press('Confirm')
      await app.sees('This transaction has already been cancelled.')
    },
    sees: 'Cancelled Transfer',
    moves: 0,
  },
])('when $name, the money moves $moves times', async ({ moves, sees, send }) => {
  const app = await startApp({ user: 'ana' })
  const before = await app.balance()
  await fillAmount(app, 'luis@example.com', '10.00')
  await send(app)
  await app.sees(sees)
  await app.press('Done')
  await app.waitForPath(home)
  await expect.poll(() => app.balance()).toBe(before - moves * 1000)
})

test('a transfer begins only once when a gateway refuses the call after the host has acted', async () => {
  const app = await startApp({ user: 'ana' })
  const transactions = async () => {
    const records = (await control('records')) as { transactions: readonly object[] }
    return records.transactions.length
  }
  const before = await transactions()
  await fillAmount(app, 'luis@example.com', '10.00')
  const refuse = async (route: Route) => {
    await route.fetch()
    await route.fulfill({ status: 403, json: { error: 'Forbidden' } })
  }
  await app.page.route('**/transfer/v2*', refuse, { times: 1 })
  await app.press('Next')
  await app.page.getByRole('button', { name: 'Retry' }).waitFor()
  await app.press('Next')
  await app.sees('Confirm Transfer')
  expect(await transactions()).toBe(before + 1)
})

test('on an iPhone the buttons work again if a confirmation gets no answer, and the money moves once', async () => {
  const app = await startApp({ path: '/?shell=ios' })
  const { page } = app
  await app.press('Sign In')
  await app.signIn('ana@example.com')
  await app.sees('Recent Transactions')
  // The keyboard would cover the buttons of a step.
  await onPhone(app, (phone) => phone.change({ keyboard: '0' }))
  const before = await app.balance()
  await app.sendMoney({ to: 'luis@example.com', amount: '10.00' })
  await control('next', { call: accept, effect: 'hold', always: true })
  // Live events don't report the outcome either.
  await control('sockets', { refuse: true })
  await page.clock.install()
  await confirm(app)
  // Waits for the timeout of each attempt and for the pause before the next one.
  for (let attempts = 1; attempts <= 5; attempts++) {
    await expect.poll(async () => (await control('held')).length).toBeGreaterThanOrEqual(attempts)
    await page.clock.runFor(18_000)
  }
  await app.sees("This hasn't gone through.")
  await page.getByRole('button', { name: 'Cancel', disabled: false }).waitFor()
  await control('clear')
  await control('sockets', { refuse: true })
  await app.sees('Send Money Receipt')
  await app.press('Done')
  await expect.poll(() => app.balance()).toBe(before - 1000)
})

test('the user sees an error if the code could not be sent', async () => {
  const app = await startApp({ user: 'ana', edition: 'obrin' })
  await app.sendMoney({ to: 'luz@example.com', amount: '5000.00' })
  await control('next', { call: 'SendUserAuthenticationCode', effect: 'fail', always: true })
  await confirm(app)
  await app.page.getByRole('dialog').getByText('Connection failed.').waitFor()
})

test('a large transfer in Obrin needs the code from an e-mail', async () => {
  const app = await startApp({ user: 'ana', edition: 'obrin' })
  const before = await app.balance()
  await app.sendMoney({ to: 'luz@example.com', amount: '4999.99' })
  await confirm(app)
  await app.sees('Send Money Receipt')
  await app.press('Done')

  await app.sendMoney({ to: 'luz@example.com', amount: '5000.00' })
  await confirm(app)
  await app.sees('sent to your email')
  await app.passCode()
  await app.sees('Send Money Receipt')
  await app.press('Done')
  await expect.poll(() => app.balance()).toBe(before - 999_999)
})

test('a user can invite a person without an account, until there are too many invitations', async () => {
  const app = await startApp({ user: 'ana' })
  const invite = async (email: string) => {
    await app.waitForPath(home)
    await app.press('Send')
    await app.enter('To', email)
    await app.press('Next')
    await app.press('Invite')
  }
  await invite('new.neighbour@example.com')
  await app.sees('Invited new.neighbour@example.com')
  expect(await app.sent(/(Ana Lucía Morales)/)).not.toBe('')
  await control('next', { call: 'POST /server/user/invite/email', effect: 'refuse:rateLimitExceeded' })
  await invite('next.neighbour@example.com')
  await app.sees('try again in an hour')
})

test('if a person uses two editions, the sender chooses one, and finds it among the recent people later', async () => {
  const app = await startApp({ user: 'ana' })
  await app.press('Send')
  await app.enter('To', 'rosa@example.com')
  await app.press('Next')
  await app.page.getByRole('radio', { name: 'Tarnel' }).check()
  await app.press('Next')
  await app.enter('Amount', '5.00')
  await app.press('Next')
  await confirm(app)
  await app.press('Done')

  await app.press('Send')
  await app.page.getByRole('option', { name: /Rosa/ }).click()
  await app.press('Next')
  await app.page.getByLabel('Amount').waitFor()
})

test('the sender is told if the money must go from card to card', async () => {
  const app = await startApp({ user: 'ana' })
  await control('next', { call: initiate, effect: 'refuse:promptDebitToDebit' })
  await fillAmount(app, 'teresa@example.com', '3.00')
  await app.press('Next')
  await app.sees('Due to U.S. state restrictions')
  await app.pressInDialog('Next')
  await confirm(app)
  await app.press('Done')

  // The card stays the active account.
  await fillAmount(app, 'teresa@example.com', '4.00')
  await app.sees('Send Money to Card')
  await app.press('Next')
  await app.sees('This transaction will send money from your debit card')
  await app.pressInDialog('Next')
  await confirm(app)
  await app.sees('Send Money Receipt')
})

test('reload, Back and Forward open a step that makes sense', async () => {
  const app = await startApp({ user: 'ana' })
  const { page } = app
  await fillAmount(app, 'luis@example.com', '2.00')
  // The user must enter the recipient again.
  await page.reload()
  await app.waitForPath('/wallet/send-money/user')
  await app.enter('To', 'luis@example.com')
  await app.press('Next')
  await app.enter('Amount', '2.00')
  await app.press('Next')
  await app.sees('Confirm Transfer')

  await page.reload()
  await app.sees('Confirm Transfer')
  await page.goBack()
  await app.waitForPath('/wallet/send-money/user')
  await page.goForward()
  await app.sees('Confirm Transfer')
  await app.press('Cancel')
  await page.getByLabel('To').waitFor()
  await page.goForward()
  await app.sees('Cancelled Transfer')
  await page.reload()
  await app.sees('Cancelled Transfer')
  await app.press('Done')
  await app.waitForPath(home)
})
