import { expect, test } from 'vitest'
import { type App, home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()
const accountsPath = '/wallet/subaccounts'

/** Submits the form, which asks whether the user agrees to the terms. */
const fillIn = async (app: App, name: string, type?: string) => {
  await app.goTo(`${accountsPath}/create`)
  if (type) await app.page.getByLabel('Account Type').selectOption(type)
  await app.enter('Account Name', name)
  await app.press('Create Account')
}
const create = async (app: App, name: string, type?: string) => {
  await fillIn(app, name, type)
  await app.press('Agree')
  await app.page.getByRole('link', { name: 'Done' }).click()
  await app.waitForPath(home)
}
/** Waits until My Accounts shows these accounts in this order. */
const hasAccounts = async (app: App, ...names: string[]) => {
  await app.goTo(accountsPath)
  const rows = app.page.getByRole('main').getByRole('listitem')
  await expect.poll(async () => (await rows.allInnerTexts()).map((row) => row.split('\n')[0])).toEqual(names)
}
const rename = async (app: App, name: string) => {
  await app.press('Edit')
  await app.enter('Account Name', name)
  await app.press('Save')
}

test('a user creates and renames an account with the keyboard alone', async () => {
  const app = await startApp({ user: 'ana' })
  const { keyboard } = app.page
  const link = (name: string | RegExp) => app.page.getByRole('link', { name })
  const button = (name: string) => app.page.getByRole('button', { name })
  await app.goTo(accountsPath)
  await app.tabTo(link('Create Account'))
  await keyboard.press('Enter')
  await app.tabTo(app.page.getByLabel('Account Name'))
  await keyboard.type('Holidays')
  await keyboard.press('Enter')
  await app.tabTo(button('Agree'))
  await keyboard.press('Enter')
  await app.tabTo(link('Done'))
  await keyboard.press('Enter')
  await app.waitForPath(home)

  await app.goTo(accountsPath)
  await app.tabTo(link(/^Holidays/))
  await keyboard.press('Enter')
  await app.tabTo(button('Edit'))
  await keyboard.press('Enter')
  await app.tabTo(app.page.getByLabel('Account Name'))
  await keyboard.type(' 2027')
  await keyboard.press('Enter')
  await app.sees('Holidays 2027')
  await expect.poll(() => button('Edit').evaluate((edit) => edit === document.activeElement)).toBe(true)
})

test('a user can rename an account unless the name is empty or taken, and another window updates', async () => {
  const [app, other] = await Promise.all([startApp({ user: 'ana' }), startApp({ user: 'ana' })])
  for (const name of ['Rent', 'Savings']) await create(app, name)
  await hasAccounts(other, 'Debit Card', 'Primary', 'Rent', 'Savings')

  await app.goTo(accountsPath)
  await app.page.getByRole('link', { name: /^Savings/ }).click()
  const name = app.page.getByLabel('Account Name')
  for (const same of ['Savings', ' savings ']) {
    await rename(app, same)
    await name.waitFor({ state: 'detached' })
    expect(await app.page.getByText('savings', { exact: true }).count()).toBe(0)
  }
  await rename(app, '   ')
  await app.sees('Account Name is required')
  await app.enter(name, ' RENT ')
  await app.press('Save')
  await app.sees('Account name already in use')
  await app.enter(name, '家族'.repeat(20))
  expect(await name.inputValue()).toHaveLength(30)
  await app.enter(name, 'Trip ')
  await app.press('Save')
  await name.waitFor({ state: 'detached' })
  await hasAccounts(other, 'Debit Card', 'Primary', 'Rent', 'Trip')
})

test('a new account needs a unique name, and the number of accounts is limited', async () => {
  const app = await startApp({ user: 'ana' })
  await fillIn(app, ' ')
  await app.sees('Account Name is required')
  for (const name of ['One', 'Two', 'Three', 'Four', 'Five']) await create(app, name)
  await fillIn(app, 'one')
  await app.sees('Account name already in use')
  await fillIn(app, 'Six')
  await app.press('Agree')
  await app.sees('Only 6 accounts plus 1 debit card are allowed')
})

test('money for one account does not change another account', async () => {
  const app = await startApp({ user: 'ana' })
  await create(app, 'Holidays')
  await app.goTo(home)
  const before = await app.balance()
  await control('send-money', { account: 'Holidays', amount: 31.5, message: 'For the beach' })
  await app.goTo(accountsPath)
  await app.page.getByRole('listitem').filter({ hasText: 'Holidays' }).getByText('$31.50').waitFor()
  await app.goTo(home)
  await expect.poll(() => app.balance()).toBe(before)
  expect(await app.page.getByText('For the beach').count()).toBe(0)

  const choice = app.page.getByRole('combobox', { name: 'Account' })
  const holidays = choice.getByRole('option', { name: /^Holidays/, includeHidden: true })
  await choice.selectOption({ label: await holidays.innerText() })
  await app.sees('For the beach')
  await expect.poll(() => app.balance()).toBe(3150)
  expect(await app.page.getByText('Groceries').count()).toBe(0)
})

test('Obrin has no link to create accounts, and the address of an unknown account opens the home page', async () => {
  const app = await startApp({ user: 'ana', edition: 'obrin' })
  await hasAccounts(app, 'Primary')
  expect(await app.page.getByRole('link', { name: 'Create Account' }).count()).toBe(0)
  await app.goTo(`${accountsPath}/1`)
  await app.waitForPath(home)
})

test('an account is created only once, even if all answers are lost', async () => {
  const app = await startApp({ user: 'ana' })
  await control('next', { call: 'POST /server/accounts/create', effect: 'drop', always: true })
  await fillIn(app, 'Holidays')
  await app.press('Agree')
  await app.sees('Connection Failed')
  await control('clear')
  await app.press('Create Account')
  await app.sees('your account has been created')
  await hasAccounts(app, 'Debit Card', 'Primary', 'Holidays')
})

test('the form keeps name and type while the user reads another page, until the home page or a sign-out', async () => {
  const app = await startApp({ user: 'ana' })
  const typed = async () => {
    await app.goTo(`${accountsPath}/create`)
    const { page } = app
    return [
      await page.getByLabel('Account Type').inputValue(),
      await page.getByLabel('Account Name').inputValue(),
    ]
  }
  await fillIn(app, 'Dentist', 'Healthcare')
  await app.pressInDialog('Cancel')
  await app.goTo('/user/login-and-security')
  expect(await typed()).toEqual(['3', 'Dentist'])
  await app.goTo(home)
  expect(await typed()).toEqual(['2', ''])

  await fillIn(app, 'Dentist', 'Healthcare')
  await app.pressInDialog('Cancel')
  await app.goTo(accountsPath)
  await app.page.evaluate(() => {
    const { controller } = globalThis as unknown as { controller: { events$: { next(event: object): void } } }
    controller.events$.next({ name: 'user.sign-out.request', reason: 'asked' })
  })
  await app.page.locator('[type=password]').waitFor()
  expect(JSON.stringify((await app.leftovers()).storage)).not.toContain('Dentist')
})

test('after a session has ended, another user does not see what was typed', async () => {
  const app = await startApp({ user: 'ana' })
  await fillIn(app, 'Dentist')
  await app.page.context().clearCookies()
  await app.page.goto(`${app.origin}${accountsPath}/create`)
  await app.signIn('luis@example.com')
  await app.waitForPath(`${accountsPath}/create`)
  expect(await app.page.getByLabel('Account Name').inputValue()).toBe('')
})
