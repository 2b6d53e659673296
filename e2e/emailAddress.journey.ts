import { expect, test } from 'vitest'
import { demoPassword } from '../host/seed/addUser'
import { App, home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()
const changePath = '/user/settings/email-address/change'
const address = 'ana+50%off@example.com'

const changeTo = async (app: App, email: string) => {
  await app.enter('Email Address', email)
  await app.enter('Current Password', demoPassword)
  await app.press('Save')
  await app.sees('Sent a verification email to')
  return app.sent(/(\/verify-email-address\/\S+)/)
}

const confirm = async (app: App, password = demoPassword) => {
  await app.enter('Password', password)
  await app.press('Confirm Email')
}

test('a user verifies a new e-mail address in another browser, and every open window updates', async () => {
  const app = await startApp({ user: 'ana' })
  await app.waitForPath(home)
  await app.goTo(changePath)
  await app.press('Save')
  await app.sees('Email Address is the same')
  await app.enter('Email Address', 'luis@example.com')
  await app.enter('Current Password', 'a guess')
  await app.press('Save')
  await app.sees('Password is incorrect')
  await app.enter('Current Password', demoPassword)
  await app.press('Save')
  await app.sees('Email Address is taken')
  const link = await changeTo(app, ` ${address} `)

  const second = new App(await app.page.context().newPage(), app.origin, app.host)
  await second.page.goto(`${app.origin}/user/settings/email-address/send-verification`)
  await second.sees(address)
  await second.press('Send')
  await second.sees('Sent an email to')

  const visitor = await startApp({ path: link })
  await visitor.sees(address)
  await confirm(visitor, 'wrong')
  await visitor.sees('Incorrect Password')
  await control('next', { call: 'VerifyEmail', effect: 'refuse:serverError' })
  await confirm(visitor)
  await visitor.sees('Failed to verify Email Address')
  await visitor.press('Retry')
  await visitor.waitForPath(home)

  await app.page.getByRole('link', { name: 'OK' }).click()
  await app.waitForPath(home)
  await app.press('Menu')
  await app.sees('Verified Email')
  await second.page.goto(app.origin + link)
  await second.sees('Your email address has already been verified')
})

test.each([
  { call: 'POST /server/user/change-email', path: changePath, label: 'Email Address', typed: address },
  {
    call: 'POST /server/user/change-phone',
    path: '/user/settings/mobile-number/change',
    label: 'Mobile Number',
    typed: '210 555-0177',
  },
])(
  '$label: the page confirms a change even if all answers get lost',
  async ({ call, label, path, typed }) => {
    const app = await startApp({ user: 'ana' })
    await app.waitForPath(home)
    await app.goTo(path)
    await control('next', { call, effect: 'drop', always: true })
    await app.enter(label, typed)
    await app.enter('Current Password', demoPassword)
    await app.press('Save')
    await app.sees(/^Sent a verification/)
  },
)

test('a user with an expired or damaged link can request a new one, which works', async () => {
  const app = await startApp({ user: 'ana' })
  await app.waitForPath(home)
  await app.goTo(changePath)
  const link = await changeTo(app, address)
  await control('expire-links', { user: address })

  for (const [path, text] of [
    [link, 'Your email verification code expired'],
    [`${link}x`, 'Your email verification code is invalid'],
  ] as const) {
    const visitor = await startApp({ path })
    await confirm(visitor)
    await visitor.sees(text)
    await visitor.press('Resend')
    await visitor.sees('Sent an email to')
    await visitor.sees(address)
  }
  const visitor = await startApp({ path: await app.sent(/(\/verify-email-address\/\S+)/) })
  await confirm(visitor)
  await visitor.waitForPath(home)
})

test('a verification link opens its own account, even if another user is signed in', async () => {
  const app = await startApp({ user: 'ana' })
  await app.waitForPath(home)
  await app.goTo(changePath)
  const link = await changeTo(app, address)

  const luis = await startApp({ user: 'luis' })
  await luis.waitForPath(home)
  await Promise.all([luis.isLive(), luis.page.goto(luis.origin + link)])
  await confirm(luis)
  await luis.waitForPath(home)
  expect(await luis.page.getByText('been signed out').count()).toBe(0)
})

test('the phone app opens the verification link, too', async () => {
  const app = await startApp({ user: 'ana' })
  await app.waitForPath(home)
  await app.goTo(changePath)
  const link = await changeTo(app, address)

  const phone = await startApp({ path: '/?shell=android' })
  await phone.press('Sign In')
  await phone.page.evaluate((path) => {
    const { shellControls } = globalThis as unknown as { shellControls: { openLink(link: string): void } }
    shellControls.openLink(path)
  }, link)
  await phone.sees(address)
  await confirm(phone)
  await phone.page.waitForURL(/#\/dashboard/)
})

test('a link from an e-mail opens its page after the sign-in', async () => {
  const path = '/user/statements?from=a%2Bb'
  const app = await startApp({ path })
  await app.signIn('ana@example.com')
  await app.waitForPath(path)
})
