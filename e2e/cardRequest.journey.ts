/*
 * Requests a debit card and follows the request through the form, the question with Agree, the ID
 * check in a window of its own, and the decision of the host. The helpers build on each other:
 * write fills the open form, fillIn opens it first, and apply also sends it, after which openCheck
 * can open the window. What the user sees is checked on the page, but the number of cards is read
 * from the host's records, because a page can look right while a second card exists. The control
 * function makes the decisions and also holds, drops or fails calls, so a test has to set these up
 * before the press that sends the call.
 */
import { expect, test } from 'vitest'
import { onPhone } from './onPhone'
import { type App, home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()
const ssn = '123456789'

/** Fills the form that is open. */
const write = async (app: App) => {
  await app.enter('Date of Birth', '03/31/1990')
  // Typed with dashes here and without them below; the form must take the two as the same number.
  await app.enter('Social Security Number', '123-45-6789')
  await app.enter('Confirm Social Security Number', ssn)
  await app.page.getByRole('checkbox').check()
}
const fillIn = async (app: App) => {
  await app.press('Card')
  await write(app)
}
const apply = async (app: App) => {
  await fillIn(app)
  await app.press('Request Card')
  await app.press('Agree')
}
/** Opens the window in which the photos are taken. */
const openCheck = async ({ page }: App) => {
  // The wait for the popup and the click start together, because a window that opens before anyone
  // listens would be missed. Waiting for its text then lets callers press its buttons at once.
  const [check] = await Promise.all([
    page.waitForEvent('popup'),
    page.getByRole('button', { name: 'Submit ID Photos' }).click(),
  ])
  await check.getByText('Show your ID').waitFor()
  return check
}
/**
 * Asks the host and not the page, so it also counts cards that the page doesn't show. The cast
 * isn't checked at run time.
 */
const cardsOf = async (user: string) => {
  const { accounts } = (await control('records', { user })) as { accounts: { accountTypeID: number }[] }
  return accounts.filter(({ accountTypeID }) => accountTypeID === 5).length
}

test('the open page shows each state of a card request, up to the first purchases', async () => {
  const app = await startApp({ user: 'luis' })
  const { page } = app
  await fillIn(app)
  // Without exact, the label would also match "Confirm Social Security Number", and two matches
  // are an error.
  const number = page.getByLabel('Social Security Number', { exact: true })
  // The field hides all but the last four digits while it isn't focused: 123456789 shows as
  // XXX-XX-6789. With the focus, it shows the whole number again.
  expect(await number.inputValue()).toBe('XXX-XX-6789')
  await number.focus()
  expect(await number.inputValue()).toBe(ssn)
  await app.press('Request Card')
  await app.pressInDialog('Cancel')
  expect(await cardsOf('luis@example.com')).toBe(0)
  expect(await number.inputValue()).toBe('XXX-XX-6789')
  // The focus returns to the button, because a field would open the phone's keyboard.
  await page.locator('button:focus', { hasText: 'Request Card' }).waitFor()
  await app.press('Request Card')
  await app.press('Agree')

  const check = await openCheck(app)
  await check.getByRole('button', { name: 'Send sharp photos' }).click()
  await app.sees("We're reviewing your identity documents")
  // The last page has the design of the edition, and closes itself.
  await check.getByText('Tolvana').waitFor()
  await check.waitForEvent('close')
  // By now the number has been typed and sent. It must not stay in the cache, the storage or the
  // address of the page.
  const { cache, storage } = await app.leftovers()
  expect(cache + JSON.stringify(storage) + page.url()).not.toContain(ssn)

  await control('card', { decision: 'approve' })
  await app.sees('Your debit card request has been approved')
  // The client already has the card's account.
  await control('next', { call: 'AccountQuery', effect: 'fail', always: true })
  await app.press('Done')
  await app.waitForPath(home)
  await page.reload()
  await control('card', { decision: 'deliver' })
  await app.sees('Corner Fresh Grocery')
  await app.sees('$149.55')
})

test('a failed or closed ID check can be repeated, and only its last page can complete it', async () => {
  const app = await startApp({ user: 'luis' })
  const { page } = app
  await apply(app)
  const refusal = page.getByText('has been rejected')

  const first = await openCheck(app)
  // The message of the last page is ignored if an earlier page or the wallet itself sends it.
  await first.evaluate(() => window.opener.postMessage('DEBIT_IDENTITY_SUCCESS', '*'))
  await page.evaluate(() => window.postMessage('DEBIT_IDENTITY_SUCCESS', '*'))
  // A second press shows the same window again.
  await app.press('Submit ID Photos')
  // The wallet and one check window. A third page would mean that the second press had opened
  // another window.
  expect(page.context().pages()).toHaveLength(2)
  // Nothing visible happens when a message is ignored, so the test gives it time to do harm before
  // looking for the button.
  await first.waitForTimeout(300)
  await app.sees('Submit ID Photos')
  // Closing the window before the check is complete counts as a refusal, which the user can retry.
  await first.close()
  await refusal.waitFor()
  await app.sees('cards@tolvana.example')

  await app.press('Retry')
  const second = await openCheck(app)
  await second.getByRole('button', { name: 'Send blurred photos' }).click()
  await refusal.waitFor()
  await app.press('Retry')

  // Browsers return null from window.open when they block a popup. The wallet must then tell the
  // user to allow it, instead of waiting for a window that never came.
  await page.evaluate(() => Object.assign(window, { open: () => null }))
  await app.press('Submit ID Photos')
  await app.sees('Allow pop-up windows')

  // The refusal comes from the host while no check window is open, and must still reach the page.
  await control('card', { decision: 'refuse' })
  await refusal.waitFor()
  await control('next', { call: 'RequestDebitCardPoll', effect: 'refuse:serverError' })
  await app.press('Retry')
  await app.sees('An unexpected server error')
})

// Each row has the end of the test's title and what the user does. It starts with the question
// open and Agree not yet pressed, and must leave the app where "Submit ID Photos" will appear,
// because the shared body waits for that before it counts the cards.
test.each<[string, (app: App) => Promise<unknown>]>([
  ['presses Agree twice', (app) => app.page.getByRole('button', { name: 'Agree' }).dblclick()],
  [
    'goes back during the request',
    async (app) => {
      await control('next', { call: 'RequestDebitCard', effect: 'hold' })
      await app.press('Agree')
      // If the user left before the request was sent, no card would be requested.
      await app.isHeld('RequestDebitCard')
      await app.page.goBack()
      await app.press('Card')
      await control('clear')
    },
  ],
  [
    'reloads the page during the request',
    async (app) => {
      await control('next', { call: 'RequestDebitCard', effect: 'hold' })
      await app.press('Agree')
      // Makes sure that the request is under way before the reload, which discards everything the
      // page knew about it.
      await app.isHeld('RequestDebitCard')
      await app.page.reload()
      await control('clear')
    },
  ],
  [
    'also requests a card in another window',
    async (app) => {
      // A second app for the same user, taken as far as the question. Both windows are then ready
      // to request a card, but only the first one agrees.
      const other = await startApp({ user: 'luis' })
      await fillIn(other)
      await other.press('Request Card')
      await app.press('Agree')
      // In the other window, the next step has replaced the form and its question.
      await other.sees('Submit ID Photos')
    },
  ],
  [
    'gets no answer and requests the card again',
    async (app) => {
      // With no socket, no answer and a failing ReloadQuery, the page can't learn what became of
      // the request, and offers the button again. The user's second request must not lead to a
      // second card.
      await control('sockets', { refuse: true })
      await control('next', { call: 'RequestDebitCard', effect: 'drop', always: true })
      await control('next', { call: 'ReloadQuery', effect: 'fail', always: true })
      await app.press('Agree')
      await app.sees('Processing your debit request')
      await app.page.getByRole('button', { name: 'Request Card' }).waitFor()
      await app.press('Request Card')
      // Once the host answers again, the next step replaces the form.
      await control('clear')
    },
  ],
])('a user who %s gets only one card', async (_, act) => {
  const app = await startApp({ user: 'luis' })
  await fillIn(app)
  await app.press('Request Card')
  await act(app)
  await app.sees('Submit ID Photos')
  expect(await cardsOf('luis@example.com')).toBe(1)
})

test('the page says so if a card request takes longer than usual', async () => {
  const app = await startApp({ user: 'luis' })
  await fillIn(app)
  await control('next', { call: 'RequestDebitCard', effect: 'hold' })
  await app.press('Request Card')
  // The clock is replaced before Agree, so that the timer started by that press belongs to it. The
  // jump of 8000 ms then fires the timer at once, while the held request keeps the page waiting.
  await app.page.clock.install()
  await app.press('Agree')
  await app.sees('Processing')
  await app.page.clock.fastForward(8000)
  await app.sees('This is taking longer than usual')
  await control('clear')
  await app.page.getByRole('button', { name: 'Submit ID Photos' }).waitFor()
})

test('the form shows errors before it sends anything', async () => {
  const app = await startApp({ user: 'luis' })
  const { page } = app
  await app.press('Card')
  await app.press('Request Card')
  for (const text of ['Date of Birth is required', 'Social Security Number is required', 'Please confirm']) {
    await app.sees(text)
  }
  await write(app)
  const number = page.getByLabel('Social Security Number', { exact: true })
  // Types into the nine digits that are already there, where enter would be given a whole new
  // value.
  await number.pressSequentially('5')
  await app.enter(number, '1234567890')
  await app.enter(number, '12345678')
  // The confirmation still has nine digits and the field now has eight, so this error shows at
  // once. The one about the length is expected after the field loses the focus.
  await app.sees('Confirmation field is not the same')
  await number.blur()
  await app.sees('must be 9 digits')
  await app.enter(number, ssn)
  // Someone born on January 1 seventeen years ago is 17 on every day of this year: in 2030 the
  // date would be 01/01/2013. So the test doesn't depend on the day it runs.
  await app.enter('Date of Birth', `01/01/${new Date().getFullYear() - 17}`)
  await app.press('Request Card')
  await app.sees('You must be at least eighteen years of age')
  expect(await cardsOf('luis@example.com')).toBe(0)
})

test('after a returned request, the user sends a new one for the same card', async () => {
  const app = await startApp({ user: 'luis' })
  await apply(app)
  await app.sees('Submit ID Photos')
  await control('card', { decision: 'return' })
  await app.sees('To apply for the Tolvana Visa debit card')
  await app.goTo(home)
  await apply(app)
  await app.sees('Submit ID Photos')
  // Two requests were sent, but the second one must take up the returned card and not add another.
  expect(await cardsOf('luis@example.com')).toBe(1)
})

test.each(['success', 'closed'])(
  'the phone app opens the ID check in its own browser, which ends with "%s"',
  async (ending) => {
    // On a small phone the keyboard covers the end of the form, so the form must scroll.
    const viewport = { width: 360, height: 640 }
    const app = await startApp({ edition: 'tarnel', path: '/?shell=ios', viewport })
    await app.press('Sign In')
    await app.signIn('mateo@example.com')
    await apply(app)
    const check = await openCheck(app)
    if (ending === 'closed') {
      // As on the web, closing the window early ends in a refusal. The rest of the test needs a
      // completed check, so this case returns here.
      await check.close()
      await app.sees('has been rejected')
      return
    }
    await check.getByRole('button', { name: 'Send sharp photos' }).click()
    await app.sees("We're reviewing your identity documents")
    await check.getByText('Tarnel Staffing').waitFor()
    await check.waitForEvent('close')
    await onPhone(app, (phone) => phone.back())
    await app.sees('Recent Transactions')
  },
)
