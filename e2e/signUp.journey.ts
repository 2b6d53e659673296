import { expect, test } from 'vitest'
import { photograph } from './photograph'
import { readFirst } from './readFirst'
import { type App, home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()
const password = 'Windy-Kitchen8'

const fill = async (app: App, values: Readonly<Record<string, string>>) => {
  for (const [label, value] of Object.entries(values)) await app.enter(label, value)
}

const choose = async (app: App, label: string, option: string) => {
  await app.enter(label, option)
  await app.page.getByRole('option', { name: option, exact: true }).click()
}

const enterCode = async (app: App) => {
  await app.sees('Enter Code')
  await fill(app, { 'Enter Code': await app.sent(/(\d{6})/) })
  await app.press('Next')
}

const nadia = {
  Password: password,
  'Confirm Password': password,
  'Legal First Name': 'Nadia',
  'Legal Last Name': 'Ortega',
}

const addressInTexas = {
  'Current Street Address 1': '12 Mesquite Lane',
  'Current City': 'San Antonio',
  'Current Zip Code': '78207',
}

test('a user in the United States signs up', async () => {
  const app = await startApp({ path: '/user/sign-up' })
  await app.waitForPath('/user/sign-up/account/1')
  await app.press('Next')
  await app.sees('Mobile Number is required')
  await app.sees('Email is required')
  await fill(app, { 'Mobile Number': '210 555 0101', 'Email Address': 'nadia@example.com' })
  await app.press('Next')
  await app.sees('Mobile Number taken')
  await fill(app, { 'Mobile Number': '210 555 0177' })
  await app.press('Next')
  await enterCode(app)
  const newPassword = app.page.getByLabel('Password', { exact: true })
  expect(await newPassword.getAttribute('passwordrules')).toContain('maxlength: 16')
  await fill(app, nadia)
  await app.press('Next')
  await app.sees('Street Address is required')
  await fill(app, addressInTexas)
  await choose(app, 'Current State', 'Texas')
  await app.press('Next')
  await app.pressInDialog('Cancel')
  await app.press('Next')
  await readFirst(app, 'Terms of service')
  await app.press('Next')
  await app.press('Agree')
  await app.waitForPath(home)
  await app.sees("You're signed up for Tolvana.")
  await app.sees('$0.00')

  const leftovers = await app.leftovers()
  expect(JSON.stringify(leftovers)).not.toContain(password)
})

test('the mailed link continues the sign-up in another browser', async () => {
  const app = await startApp({ path: '/user/sign-up' })
  await fill(app, { 'Mobile Number': '210 555 0177', 'Email Address': 'nadia+new@example.com' })
  await app.press('Next')
  await app.page.getByRole('link', { name: 'Verify your email instead' }).click()
  await app.sees('nadia+new@example.com')
  await app.sees('Sent an email to')

  const link = await app.sent(/(\/user\/\S+)/)
  const other = await startApp({ path: link })
  await other.sees('Verified the Email Address')
  await other.page.getByRole('link', { name: 'OK' }).click()
  await fill(other, { ...nadia, ...addressInTexas })
  await choose(other, 'Current State', 'Texas')
  await other.press('Next')
  // The answer gets lost. The client's retry must not fail because the first attempt has already taken the address.
  await control('next', { call: 'SignUp', effect: 'drop' })
  await other.press('Agree')
  await other.waitForPath(home)

  await app.page.goto(app.origin + link)
  await app.sees('already has an account')
  await app.page.getByRole('link', { name: 'Sign In' }).click()
  await app.waitForPath('/user/sign-in')
})

test('an error of the first step leads back to this step, and the other steps stay filled in', async () => {
  const app = await startApp({ path: '/user/sign-up' })
  const { page } = app
  await fill(app, { 'Mobile Number': '210 555 0177', 'Email Address': 'nadia@example.com' })
  await app.press('Next')
  await enterCode(app)
  await fill(app, { ...nadia, ...addressInTexas })
  await choose(app, 'Current State', 'Texas')
  await app.press('Next')
  await control('next', { call: 'SignUp', effect: 'refuse:phoneExists' })
  await app.press('Agree')
  await app.sees('Mobile Number taken')
  await fill(app, { 'Mobile Number': '210 555 0178' })
  await app.press('Next')
  await enterCode(app)
  expect(await page.getByLabel('Legal First Name').inputValue()).toBe('Nadia')

  await page.getByRole('link', { name: 'Close' }).click()
  await page.getByRole('link', { name: 'Sign up' }).click()
  expect(await page.getByLabel('Email Address').inputValue()).toBe('')
})

/** Signs up in Mexico as far as the scan of an ID. */
const openIdScan = async () => {
  const app = await startApp({ path: '/user/sign-up' })
  await choose(app, 'Country of Residence', 'Mexico')
  await fill(app, { 'Mobile Number': '81 8555 0177', 'Email Address': 'nadia@example.com' })
  await app.press('Next')
  await enterCode(app)
  return app
}

test('a user in Mexico signs up with an ID, and does not have to type the data on it', async () => {
  const app = await openIdScan()
  const { page } = app
  await app.press('Submit ID Photos')
  await app.press('Next')
  await app.press('Next')
  await app.press('Next')
  await app.sees('Please upload a valid image of your ID.')
  await photograph(app, 'teal', 1000)
  await app.sees('This image is too small.')
  await photograph(app, 'teal')
  const picture = page.locator('img')
  await picture.waitFor()
  await app.press('Next')
  await app.press('Back')
  const isPortrait = () =>
    picture.evaluate((image: HTMLImageElement) => image.naturalHeight > image.naturalWidth)
  expect(await isPortrait()).toBe(false)
  await app.press('Turn the picture')
  await expect.poll(isPortrait).toBe(true)
  await app.press('Next')
  await photograph(app, 'navy')
  await app.press('Next')
  await app.press('Next')
  await photograph(app, 'olive')
  await app.press('Next')
  await app.sees('Your ID has been successfully verified.')
  await page.getByRole('link', { name: 'OK' }).click()

  await fill(app, nadia)
  await app.press('Next')
  await page.getByLabel('Gender').selectOption('Female')
  const occupation = page.getByLabel('Occupation')
  // A construction worker must not have to choose between two entries.
  expect(await occupation.getByRole('option', { name: /construction/i }).count()).toBe(1)
  await occupation.selectOption('Teacher/Educator')
  await app.press('Next')
  await app.sees('State of Birth is required')
  await choose(app, 'State of Birth', 'Jalisco')
  await fill(app, { 'Date of Birth': '05/14/2015' })
  await app.press('Next')
  await app.sees('You must be at least eighteen years of age')
  await fill(app, { 'Date of Birth': '05/14/0199' })
  await app.press('Next')
  await app.sees('Date of Birth is invalid')
  await fill(app, { 'Date of Birth': '05/14/1990' })
  await app.press('Next')
  await readFirst(app, 'Enrollment Contract')
  await app.press('Next')
  await app.press('Agree')
  await app.waitForPath(home)
})

test('Retry sends the same photos of an ID if no answer came, and asks for new ones after a refusal', async () => {
  const app = await openIdScan()
  const { clock } = app.page
  await app.press('Submit ID Photos')
  await app.press('Next')
  await app.press('Next')
  await photograph(app, 'teal')
  await app.press('Next')
  await photograph(app, 'navy')
  await app.press('Next')
  await app.press('Next')
  // The host refuses this photo, because it is the same as the first.
  await photograph(app, 'teal')
  await control('next', { call: 'SubmitIDScan', effect: 'drop', always: true })
  await clock.install()
  await app.press('Next')
  const unsent = app.page.getByText("We couldn't upload your ID.")
  await expect.poll(() => clock.fastForward(8000).then(() => unsent.isVisible())).toBe(true)

  await control('clear')
  await app.press('Retry')
  await app.sees("We couldn't use your selfie.")
  await app.press('Retry')
  await app.page.getByRole('button', { name: 'Submit ID Photos' }).waitFor()
})

test('a user in the Philippines signs up for Obrin', async () => {
  const app = await startApp({ edition: 'obrin', path: '/user/sign-up' })
  const { page } = app
  await fill(app, { 'Mobile Number': '0917 555 0177', 'Email Address': 'nadia@example.com' })
  await app.press('Next')
  await app.sees('Sent an email to')
  await page.goto(app.origin + (await app.sent(/(\/user\/\S+)/)))
  await page.getByRole('link', { name: 'OK' }).click()

  await fill(app, nadia)
  await fill(app, {
    'Current Street Address': '27 Narra Street',
    'Current Postal Code': '1102',
    'Current City / Municipality': 'Quezon City',
  })
  await choose(app, 'Current State', 'Cebu')
  await app.press('Next')

  await app.sees('Birth Record')
  await fill(app, {
    'City of Birth': 'Cebu City',
    "Mother's Full Maiden Name": 'Luz Reyes',
    'SSS/TIN/GSIS ID Number (optional)': '123456789',
  })
  await page.getByLabel('Gender').selectOption('Female')
  await fill(app, { 'Date of Birth': '05/14/1990' })
  await page.getByLabel('Nature of Work').selectOption('Office Professional')
  await page.getByLabel('General Source of Funds').selectOption('Savings')
  await app.press('Next')
  await app.sees('Work Position Level is required.')
  await app.sees('Postal Code is required')
  await page.getByLabel('Work Position Level').selectOption('Owner')
  await page.getByLabel('Copy from current address').check()
  expect(await page.getByLabel('SSS/TIN/GSIS').inputValue()).toBe('XXXX56789')
  await app.press('Next')
  await readFirst(app, 'Electronic Disclosures Consent')
  await app.press('Next')
  await app.press('Agree')
  await app.waitForPath(home)
  await app.sees('Upload ID Documents')
  await app.press('Close')

  await app.signOut()
  await page.getByRole('button', { name: 'mobile number instead' }).click()
  await fill(app, { 'Country Code': '63', 'Mobile Number': '0917 555 0177', Password: password })
  await page.keyboard.press('Enter')
  await app.waitForPath(home)
})
