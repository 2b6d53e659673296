import { expect, test } from 'vitest'
import { demoPassword } from '../host/seed/addUser'
import { startTestApps } from './startApp'

const { control, startApp } = startTestApps()

/** Changes the phone number of Ana, who lives in the United States. */
const takeNumber = (newPhoneCountryCallingCode: string, newPhoneNumber: string) =>
  control('act', {
    call: 'POST /server/user/change-phone',
    body: { newPhoneCountryCallingCode, newPhoneNumber, password: demoPassword },
  })

test('a number that exists in two countries needs a country code, and then means the same person', async () => {
  // In China, too, 713 555 0103 could be a phone number.
  await takeNumber('86', '13912345678')
  const app = await startApp({ user: 'ana', path: '/wallet/send-money/user' })
  const { keyboard } = app.page
  await app.page.getByLabel('To').click()
  await keyboard.type('(713) 555-0103')
  await keyboard.press('Enter')
  await app.sees('Begin with + and the country code, such as +1')
  await keyboard.press('Home')
  await keyboard.type('+1 ')
  await keyboard.press('Enter')
  await app.sees('We found this person in another app of our network.')
  await app.sees('+1 713 555 0103')
  await app.press('Next')
  await app.page.getByLabel('Amount').click()
  await keyboard.type('5')
  await app.press('Next')
  await app.press('Confirm')
  await app.sees('Send Money Receipt')
  await app.sees('+1 713 555 0103')
  await app.press('Done')

  await app.press('Send')
  await app.page.getByRole('option', { name: '+1 713 555 0103' }).click()
  await app.press('Next')
  await app.sees('Tarnel Staffing')
  await app.sees('+1 713 555 0103')
})

test("the page for a forgotten password has the calling code of the user's number", async () => {
  await takeNumber('52', '8185550177')
  const app = await startApp({ path: '/user/sign-in' })
  await app.signIn('ana@example.com')
  await app.pressInDialog('Close')
  await app.signOut()
  await app.goTo('/user/forgot-password-phone')
  expect(await app.page.getByLabel('Country Code', { exact: true }).inputValue()).toBe('52')
})
