import { expect, test } from 'vitest'
import { demoPassword } from '../host/seed/addUser'
import { App, home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

const code = /(\d{6})/
const enterCode = async (app: App, text: string, button: string) => {
  await app.enter('Enter Code', text)
  await app.press(button)
}

test('a user changes the phone number and verifies it with a code, and every window updates', async () => {
  const app = await startApp({ user: 'ana' })
  await app.waitForPath(home)
  const other = new App(await app.page.context().newPage(), app.origin, app.host)
  await other.page.goto(`${app.origin}/user/settings/mobile-number/verify`)
  await other.sees('Your mobile number has already been verified')

  await app.page.bringToFront()
  await app.goTo('/user/settings/mobile-number/change')
  await app.press('Save')
  await app.sees('Mobile Number is the same')
  // The first field has the focus, so a user in a hurry pastes the whole number there.
  await app.paste('Country Code', '+52 55 5550 0177')
  await expect.poll(() => app.page.getByLabel('Mobile Number').inputValue()).toBe('55 5550 0177')
  expect(await app.page.getByLabel('Country Code').inputValue()).toBe('52')
  await app.enter('Country Code', '1')
  await app.enter('Mobile Number', '210.555-0177 ')
  await app.press('Save')
  await app.sees('Password is required')
  await app.enter('Current Password', 'a guess')
  await app.press('Save')
  await app.sees('Password is incorrect')
  await app.enter('Current Password', demoPassword)
  await app.press('Save')
  await app.sees('(210) 555-0177')
  await enterCode(app, '12', 'Submit')
  await app.sees('Incorrect confirmation code')
  await app.page.reload()
  await app.press('Send the code again')
  await app.sees('Phone code resent')

  await other.page.bringToFront()
  await other.sees('(210) 555-0177')
  await enterCode(other, await other.sent(code), 'Submit')
  await other.sees('Congratulations, you have verified your mobile number.')
  await app.page.bringToFront()
  await app.sees('Congratulations, you have verified your mobile number.')
})

const changeNumber = (newPhoneNumber: string) =>
  control('act', {
    call: 'POST /server/user/change-phone',
    body: { newPhoneCountryCallingCode: '1', newPhoneNumber, password: demoPassword },
  })

test('a new number stays verified if the user verifies it before the answer to the change arrives', async () => {
  const app = await startApp({ user: 'ana', path: '/user/settings/mobile-number/change' })
  const { page } = app
  const other = new App(await page.context().newPage(), app.origin, app.host)
  await page.route(/change-phone/, async (route) => {
    const response = await route.fetch()
    await other.page.goto(`${app.origin}/user/settings/mobile-number/verify`)
    await enterCode(other, await app.sent(code), 'Submit')
    await app.sees('Congratulations, you have verified your mobile number.')
    await route.fulfill({ response })
  })
  await app.enter('Mobile Number', '2105550177')
  await app.enter('Current Password', demoPassword)
  await Promise.all([page.waitForResponse(/change-phone/), app.press('Save')])
  await app.isAnswered()
  await app.sees('Congratulations, you have verified your mobile number.')
})

test('after a long wait for another code, the button still has the focus', async () => {
  await changeNumber('2105550177')
  const app = await startApp({ user: 'ana', path: '/user/settings/mobile-number/verify' })
  const again = app.page.getByRole('button', { name: 'Send the code again' })
  await again.waitFor()
  await control('next', { call: 'RequestMobileCode', effect: 'hold' })
  await app.page.clock.install()
  await app.pressEnter(again)
  await app.isHeld('RequestMobileCode')
  await app.page.clock.fastForward(35_000)
  await control('clear')
  await app.sees('Phone code resent')
  await expect.poll(() => again.evaluate((button) => button === document.activeElement)).toBe(true)
})

test('an unverified number has a link to its verification beside it', async () => {
  await changeNumber('2105550177')
  const app = await startApp({ user: 'ana', path: '/user/settings/mobile-number/change' })
  await app.page.getByRole('link', { name: 'Verify Mobile' }).click()
  await enterCode(app, await app.sent(code), 'Submit')
  await app.sees('Congratulations, you have verified your mobile number.')
})

test('a user who mistyped a new number signs in with the old one, which the form then remembers', async () => {
  const app = await startApp({ user: 'ana', path: '/user/settings/mobile-number/change' })
  await app.enter('Mobile Number', '2105550177')
  await app.enter('Current Password', demoPassword)
  await app.press('Save')
  await app.sees('you can also sign in with your old number')

  const later = await startApp()
  const number = later.page.getByLabel('Mobile Number')
  const signIn = async () => {
    await later.enter('Password', demoPassword)
    await later.press('Sign In')
    await later.waitForPath(home)
    await later.press('Close')
    await later.signOut()
  }
  await later.press('sign in with your mobile number instead.')
  await later.enter(number, '(210) 555-0101')
  await signIn()
  await expect.poll(() => number.inputValue()).toBe('(210) 555-0101')
  await signIn()
})

test('each sign-in asks for the code of an unverified number, until the user turns this off', async () => {
  await changeNumber('2105550177')
  const app = await startApp()
  await app.signIn('ana@example.com')
  const dialog = app.page.getByRole('dialog', { name: 'Verify Mobile Number' })
  await dialog.getByText('(210) 555-0177').waitFor()
  await app.sees('Phone code resent')
  await control('expire')
  await enterCode(app, await app.sent(code), 'Confirm')
  await app.sees('Your Code has Expired. Try again.')
  await dialog.getByLabel('Do not show this again.').check()
  await app.press('Close')
  await dialog.waitFor({ state: 'detached' })

  await app.signOut()
  await app.signIn('ana@example.com')
  await app.sees('Recent Transactions')
  expect(await dialog.count()).toBe(0)
})

test('if the user has already left the home page, the question for the code waits there', async () => {
  await changeNumber('2105550177')
  const app = await startApp()
  let bring = () => {}
  const isTime = new Promise<void>((resolve) => {
    bring = resolve
  })
  const file = /UserSMSVerificationDialog.*js/
  await app.page.route(file, (route) => isTime.then(() => route.continue()))
  const isAsked = app.page.waitForRequest(file)
  await app.signIn('ana@example.com')
  await isAsked
  await app.press('Send')
  await app.page.getByLabel('To').focus()
  bring()
  await app.isAnswered()
  await app.page.keyboard.type('luis@example.com')
  expect(await app.page.getByLabel('To').inputValue()).toBe('luis@example.com')
  await app.goTo(home)
  await app.page.getByRole('dialog', { name: 'Verify Mobile Number' }).waitFor()
})

test('an earlier code still verifies the number if the sign-in fails to send a new one', async () => {
  await changeNumber('2105550177')
  const app = await startApp()
  const sentBefore = await app.sent(code)
  await control('next', { call: 'RequestMobileCode', effect: 'refuse:serverError' })
  await app.signIn('ana@example.com')
  await app.page.getByRole('dialog').getByRole('alert').waitFor()
  await enterCode(app, sentBefore, 'Confirm')
  await app.page.getByRole('dialog').waitFor({ state: 'detached' })
  await app.goTo('/user/settings/mobile-number/verify')
  await app.sees('Your mobile number has already been verified')
})

test('a user with an unverified number and e-mail address finds links to verify them on the home page', async () => {
  const app = await startApp({ user: 'ana' })
  await app.sees('Cash In/Out')
  await changeNumber('2105550177')
  const body = { newEmail: 'ana.new@example.com', password: demoPassword }
  await control('act', { call: 'POST /server/user/change-email', body })
  await app.page.getByRole('link', { name: 'Verify Email' }).waitFor()
  await app.page.getByRole('link', { name: 'Verify Mobile' }).click()
  await app.press('Send the code again')
  await app.sees('Phone code resent')
  await enterCode(app, await app.sent(code), 'Submit')
  await app.page.getByRole('link', { name: 'OK' }).click()
  await app.sees('Cash In/Out')
})
