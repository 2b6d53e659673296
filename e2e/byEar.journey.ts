/*
 * Uses the wallet by keyboard and by what is announced, with the functions that listenTo makes for
 * the app of each test. Typing names no field and goes wherever the focus is, so a test first
 * waits to hear the next field or step, and a page that fails to move the focus breaks the steps
 * after it. Where a choice is given a key such as End, that key is pressed on the control. The
 * control function plays the host's part: it holds answers, sends money and decides on cards.
 */
import { expect, test } from 'vitest'
import { demoPassword } from '../host/seed/addUser'
import type { AppController } from '../src/app/startup/AppController'
import { listenTo } from './listenTo'
import { photoOf } from './photograph'
import { startTestApps } from './startApp'

const { control, startApp } = startTestApps()

test('a user who only hears the wallet signs in, saves the profile, sends money and unlocks the phone', async () => {
  const app = await startApp({ path: '/?shell=android' })
  const { buttons, choose, hears, press, type } = await listenTo(app)
  // Changes just the hash, so the running app goes to the path without a reload and the user stays
  // signed in.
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
    await choose('Password')
    await hears('Password is required')
  }
  await type(demoPassword)
  // Without the hold, the answer could come before the wallet has said that it is loading. It
  // stays in force until the clear below, so it must be set before Enter sends the request.
  await control('next', { call: 'SignIn', effect: 'hold' })
  await press('Enter')
  await hears('Loading...')
  await control('clear')
  await hears('Enable Push Notifications?')
  await choose('Disable')
  await hears('Cash')

  await choose('Menu')
  await hears('Menu')
  await choose('Profile')
  await hears('Language')
  // End puts the caret behind the name that is already there, so "bel" is added to it and doesn't
  // replace it.
  await choose('Legal First Name', 'End')
  await type('bel')
  await choose('Save')
  await hears('Your settings have been updated')
  await choose('OK')
  await hears('Cash')
  // The second time, the page opens before the menu has closed.
  await choose('Menu')
  await hears('Menu')
  await choose('Profile')
  await hears('Language')
  await app.page.goBack()
  await hears('Cash')

  await choose('Send')
  await hears('To')
  await type('stranger@example.com')
  await press('Enter')
  await hears("We couldn't find a user with this email address.")
  // A soft expectation notes a failure and lets the rest of the journey run.
  expect.soft(await buttons()).not.toContain('Next')
  await choose('Cancel')
  await hears('To')
  // Selects the refused address, so that the next one replaces it instead of being added to it.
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

  // Presses one button per digit and waits for the new count before the next. For "2580" it hears
  // "1 digit", "2 digits", "3 digits" and "4 digits"; index 0 is falsy, which picks the singular.
  // The entry must be empty at the start, or the first count would be wrong.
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
  await hears('PIN Created')
  // This function runs in the browser, where the controller is a global. AppController is imported
  // as a type alone, so nothing of it has to exist there at run time.
  await app.page.evaluate(() => {
    const { controller } = globalThis as unknown as { controller: AppController }
    controller.events$.next({ name: 'user.pin.lock.activate' })
  })
  await hears('PIN Lock')
  await typePin('1111')
  await hears('Incorrect PIN. Please try again.')
  await hears('2 attempts remaining.')
  // Hearing "1 digit" again at the start of this PIN also shows that the wrong one was cleared.
  await typePin('2580')
  await hears('Cash')

  await choose('Archive')
  await hears('Transaction archived')
  // Other notices close after five seconds.
  await app.page.waitForTimeout(6000)
  // Enter goes to whatever has the focus. That it undoes the archiving after six seconds shows
  // that this notice is still open and still has the focus.
  await press('Enter')
  await hears('Transaction unarchived')
  await hears('Archive')
})

test('a user who only hears the wallet signs up with photos of an ID', async () => {
  const app = await startApp({ path: '/user/sign-up' })
  const { choose, hears, press, type } = await listenTo(app)
  const photograph = async (button: string, colour: string) => {
    // The wait starts before the button is pressed and is awaited after it, because the event
    // could otherwise pass unnoticed.
    const chooser = app.page.waitForEvent('filechooser')
    await choose(button)
    await (await chooser).setFiles(await photoOf(app, colour))
    await hears('Photo added')
  }

  await choose('Country of Residence', 'ControlOrMeta+A')
  await type('Mexico')
  await press('Enter')
  await choose('Mobile Number', 'End')
  await type('81 8555 0177')
  await choose('Email Address', 'End')
  await type('nadia@example.com')
  await press('Enter')
  // The number was typed without a country code. The +52 comes from the choice of Mexico above.
  await hears('Enter the confirmation code sent to your mobile number +52 81 8555 0177')
  await type(await app.sent(/(\d{6})/))
  await press('Enter')
  await hears('To verify your identity')
  await choose('Submit ID Photos')
  await hears('ID Issuing Country')
  await choose('Next')
  await hears('Place your document on a dark, flat surface')
  await choose('Next')
  await hears('Upload Front of ID')
  await photograph('Upload Front of ID', 'teal')
  await choose('Next')
  await hears('Upload Back of ID')
  await photograph('Upload Back of ID', 'navy')
  await choose('Next')
  await hears('Now take a selfie')
  await choose('Next')
  await photograph('Upload Selfie', 'olive')
  await choose('Next')
  await hears('Your ID has been successfully verified.')
})

test('a user who only hears the wallet orders a card, and hears what comes of it', async () => {
  const app = await startApp({ user: 'luis', path: '/wallet/debit/request' })
  const { choose, hears, press, type } = await listenTo(app)
  await choose('Date of Birth', 'End')
  await type('03/31/1990')
  for (const field of ['Social Security Number', 'Confirm Social Security Number']) {
    await choose(field, 'End')
    await type('123456789')
  }
  // Tab leaves the confirmation field for the next control, and Space ticks it, as there is no
  // mouse here.
  await press('Tab')
  await press('Space')
  await choose('Request Card')
  await hears('By clicking the Agree button')
  await choose('Agree')
  await hears('To verify your identity')

  const opening = app.page.waitForEvent('popup')
  await choose('Submit ID Photos')
  const check = await opening
  await check.getByRole('button', { name: 'Send sharp photos' }).click()
  await check.waitForEvent('close')
  await hears("We're reviewing your identity documents")
  // The user is somewhere else on the page when the card is approved, and stays there.
  await choose('Close', 'End')
  await control('card', { decision: 'approve' })
  await hears('Your debit card request has been approved')
  // Enter still presses Close, where the user was. If the news of the approval had moved the
  // focus, this key would do something else.
  await press('Enter')
  await hears('Cash')
})

test('a message with a phone number is read once, with the number', async () => {
  const app = await startApp({ edition: 'obrin', path: '/user/sign-up' })
  const { choose, hears, press, type } = await listenTo(app)
  await choose('Mobile Number', 'End')
  await type('0917 555 0177')
  await choose('Email Address', 'End')
  await type('nadia@example.com')
  await press('Enter')
  // The user typed 0917 555 0177. The leading 0 is dropped and +63 put before the rest, and the
  // message must say the number in that form.
  await hears('the code that we texted to +63 917 555 0177.')
  await hears('Sent an email to nadia@example.com')
})

test('a user who only hears the wallet knows that it works on something, and hears each result once', async () => {
  const app = await startApp({ user: 'ana' })
  const { choose, heard, hears, press, type } = await listenTo(app)
  const open = (path: string) => app.goTo(path)

  await open('/wallet/send-money/user')
  await hears('To')
  await type('teresa@example.com')
  await press('Enter')
  await hears('Amount')
  await type('12.00')
  await press('Enter')
  await hears('Confirm Transfer')
  await control('next', { call: 'PUT /server/wallet/transfer/accept', effect: 'hold' })
  await choose('Confirm')
  await hears('Loading...')
  await control('clear')
  await hears('Send Money Receipt')

  await control('send-money', { from: 'luis@example.com', to: 'ana@example.com', amount: 5 })
  await hears('Received $5.00')
  await choose('Done')
  await hears('Cash')
  // The payment was said while the receipt was open, and must not be said again when the home page
  // shows it.
  expect.soft(await heard()).not.toContainEqual(expect.stringContaining('Received $5.00'))

  await open('/wallet/pay-bills/add-vendor')
  await choose('More information')
  await hears('Enter the name as it is printed on your bill.')
  await press('Escape')
  await choose('Vendor State', 'End')
  await type('Q')
  await hears('No matches')

  await open('/wallet/pay-bills')
  await choose('Show Vendors In', 'ArrowDown')
  await choose('Find a vendor', 'End')
  await type('zzz')
  await hears('No vendors match your search')

  await open('/wallet/banks/link/trialDeposit')
  await choose('Routing Number', 'End')
  await type('005550101')
  for (const field of ['Account Number', 'Confirm Account Number']) {
    await choose(field, 'End')
    await type('12345678')
  }
  await press('Enter')
  await hears('Authorization Agreement')
  await choose('Agree')
  await hears('Your bank link has been initiated')
  // The result must be heard without the title of the page being read out again.
  expect.soft(await heard()).not.toContain('Link Bank Account')

  await open('/user/statements')
  await hears('From')
  await press('ControlOrMeta+A')
  await type('01/01/2019')
  // The date is checked when the user leaves the field, so Tab brings up the message.
  await press('Tab')
  await hears('Please choose a valid date')
  await choose('Last month')
  // The range of dates, such as "November 1 – 30, 2026".
  await hears('1 – ')

  await open('/chat/channels')
  // Between the two is the day, which depends on the time.
  await choose(/^Carmen Reyes .* Ya me llegó\. Dios te bendiga, mi niña ❤️$/)
  await hears('Send a Message')
  await type('Te quiero')
  await choose('Send')
  await hears('Sent')
})
