import { expect, test } from 'vitest'
import { demoPassword } from '../host/seed/addUser'
import type { AppController } from '../src/app/startup/AppController'
import { listenTo } from './listenTo'
import { startTestApps } from './startApp'

const { startApp } = startTestApps()

test('a user who only hears the wallet signs in, saves the profile, sends money and unlocks the phone', async () => {
  const app = await startApp({ path: '/?shell=android' })
  const { buttons, choose, hears, press, type } = await listenTo(app)
  const open = (path: string) =>
    app.page.evaluate((hash) => {
      location.hash = hash
    }, path)

  await choose('Sign In')
  await hears('Welcome back.')
  await choose('Email Address', 'End')
  await type('ana@example.com')
  await press('Enter')
  await hears('Password')
  // The same error is said at each press.
  for (let presses = 0; presses < 2; presses++) {
    await press('Enter')
    await hears('Password is required')
  }
  await type(demoPassword)
  await press('Enter')
  await hears('Enable Push Notifications?')
  await choose('Disable')
  await hears('Cash')

  await choose('Menu')
  await hears('Menu')
  await choose('Profile')
  await hears('Language')
  await choose('Legal First Name', 'End')
  await type('bel')
  await choose('Save')
  await hears('Your settings have been updated')
  await choose('OK')
  await hears('Cash')

  await choose('Send')
  await hears('To')
  await type('stranger@example.com')
  await press('Enter')
  await hears("We couldn't find a user with this email address.")
  expect.soft(await buttons()).not.toContain('Next')
  await choose('Cancel')
  await hears('To')
  await choose('To', 'ControlOrMeta+A')
  await type('teresa@example.com')
  await press('Enter')
  await hears('Amount')
  await type('12.00')
  await press('Enter')
  await hears('Message (Optional)')
  await press('Enter')
  await hears('Confirm Transfer')
  await choose('Confirm')
  await hears('Send Money Receipt')
  await choose('Done')
  await hears('Cash')

  await choose('Archive')
  await hears('Transaction archived')
  // Other notices close after five seconds.
  await app.page.waitForTimeout(6000)
  await press('Enter')
  await hears('Transaction unarchived')
  await hears('Archive')

  const typePin = async (pin: string) => {
    for (const [index, digit] of [...pin].entries()) {
      await choose(digit)
      await hears(index ? `${index + 1} digits` : '1 digit')
    }
    await choose('Done')
  }
  await open('/user/pin/create')
  await hears('Create My PIN')
  await typePin('2580')
  await hears('Confirm My PIN')
  await typePin('2580')
  await hears('Current Password')
  await type(demoPassword)
  await press('Enter')
  await hears('PIN')
  await app.page.evaluate(() => {
    const { controller } = globalThis as unknown as { controller: AppController }
    controller.events$.next({ name: 'user.pin.lock.activate' })
  })
  await hears('PIN Lock')
  await typePin('1111')
  await hears('Incorrect PIN. Please try again.')
  await hears('2 attempts remaining.')
  await typePin('2580')
  await hears('Cash')
})
