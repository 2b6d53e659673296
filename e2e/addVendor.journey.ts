import { expect, test } from 'vitest'
import { faultsOf } from './faultsOf'
import { type App, startTestApps } from './startApp'

const { control, startApp } = startTestApps()
const list = '/wallet/pay-bills/general'
const searchPath = '/wallet/pay-bills/add-vendor'
const hint = /Please confirm that state is the one on your billing statement/

const field = (app: App, label: string) => app.page.getByLabel(label, { exact: true })
const fill = async (app: App, values: Readonly<Record<string, string>>) => {
  for (const [label, text] of Object.entries(values)) {
    await app.enter(label, text)
    // Tab chooses the state and closes its list.
    await app.page.keyboard.press('Tab')
  }
}
const search = async (app: App, name: string) => {
  await fill(app, { 'Vendor Name': name, 'Vendor State': 'Texas', 'Account Number': '(00) 41-5' })
  await app.press('Add Vendor')
}
const startSearch = async () => {
  const app = await startApp({ user: 'ana' })
  await app.goTo(list)
  await app.page.getByRole('link', { name: 'Add New Vendor' }).click()
  await app.waitForPath(searchPath)
  return app
}
/** Waits until the user's list has the company exactly once. */
const isSavedOnce = (app: App, name: string) =>
  expect.poll(() => app.page.getByRole('listitem').filter({ hasText: name }).count()).toBe(1)

test('a user finds and adds a company, which is saved only once although the answer is lost', async () => {
  const app = await startSearch()
  await search(app, 'brightwell')
  expect(await faultsOf(app)).toEqual([])
  await app.press('Submit')
  await app.sees('Please select a vendor.')
  await app.press('Back')
  await app.waitForPath(searchPath)
  expect(await field(app, 'Vendor Name').inputValue()).toBe('')

  await search(app, 'Bluebonnet')
  await app.page.getByRole('radio', { name: /Bluebonnet Water/ }).check({ force: true })
  await control('next', { call: 'POST /server/billpay/v2/us/:userID/addVendor', effect: 'drop' })
  await app.press('Submit')
  await app.sees('We added the vendor')
  await app.page.getByRole('link', { name: 'Done' }).click()
  await isSavedOnce(app, 'Bluebonnet Water')
  await app.sees('00415')
})

test('a company that is still not found after three hints can be paid by check', async () => {
  const app = await startSearch()
  await search(app, 'Doña Inés Piano')
  await app.sees(hint)
  await search(app, 'Tumbleweed')
  await app.sees("The search for vendors isn't answering")
  for (const name of ['Piano', 'Inés']) {
    await search(app, name)
    await app.sees(hint)
  }
  await search(app, 'Doña Inés Piano')
  await app.sees('Vendor not found.')
  await app.page.getByRole('link', { name: 'Yes, Pay by Check' }).click()

  expect(await field(app, 'Vendor Name').inputValue()).toBe('Doña Inés Piano')
  await fill(app, {
    'Vendor Street Address': '9 Cactus Ln., Apt. #2',
    'Vendor City': 'San Antonio',
    'Vendor Zip Code': '78207 ',
    'Vendor Phone Number': '+1 (210) 555-0142',
  })
  await app.press('Submit')
  await app.pressInDialog('Cancel')
  expect(await field(app, 'Vendor Phone Number').inputValue()).toBe('2105550142')
  await app.press('Submit')
  await control('next', { call: 'POST /server/billpay/v2/addPaperBiller', effect: 'drop' })
  await app.press('Agree')
  await app.sees(/paying by check has a fee/)
  await app.page.getByRole('link', { name: 'Done' }).click()
  await isSavedOnce(app, 'Doña Inés Piano')

  await app.page.getByRole('link', { name: 'Add New Vendor' }).click()
  await search(app, 'Piano')
  await app.sees(hint)
})
