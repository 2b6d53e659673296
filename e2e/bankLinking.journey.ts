import { expect, test } from 'vitest'
import { faultsOf } from './faultsOf'
import { type App, home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()
const linkPath = '/wallet/banks/link/trialDeposit'
const lostAnswer = 'Connection Failed'

const field = (app: App, label: string) => app.page.getByLabel(label, { exact: true })
const linkButton = 'Link Account'
/** Submits the form, which opens the question whether the deposits may be sent. */
const fillIn = async (app: App, changes: Readonly<Record<string, string>> = {}) => {
  const numbers = {
    'Routing Number': '005550101',
    'Account Number': '0012345678',
    'Confirm Account Number': '0012345678',
  }
  for (const [label, text] of Object.entries({ ...numbers, ...changes })) await app.enter(label, text)
  await app.press(linkButton)
}
const numbersOf = (app: App) =>
  Promise.all(['Routing Number', 'Account Number'].map((label) => field(app, label).inputValue()))

/** Links a bank and goes on to its verification. */
const link = async (app: App) => {
  await app.goTo(linkPath)
  await fillIn(app)
  await app.press('Agree')
  await app.sees('Your bank link has been initiated')
  await app.goTo(await verifyPath())
}
const verifyPath = async () => {
  const { banks } = (await control('records')) as { banks: readonly { id: number }[] }
  return `/wallet/banks/${banks.at(-1)?.id}/verify`
}
const deposits = async (app: App) => [await app.sent(/\$(\S+) and/), await app.sent(/and \$(0\.\d\d)/)]
const enter = async (app: App, amounts: readonly (string | undefined)[]) => {
  for (const [index, amount = ''] of amounts.entries()) await app.enter(`Deposit ${index + 1}`, amount)
  await app.press('Submit')
}

test('a user can verify a bank during a withdrawal, and then go on with the withdrawal', async () => {
  const app = await startApp({ user: 'ana' })
  await link(app)
  await app.goTo('/wallet/withdraw')
  await app.page.getByRole('link', { name: 'Verify Now' }).click()
  await enter(app, await deposits(app))
  await app.page.getByRole('link', { name: 'Done' }).click()
  await app.page.getByRole('radio', { name: 'Harbor & Pine' }).check({ force: true })
})

test('a user links and verifies a bank with the keyboard alone, and another window updates', async () => {
  const [app, other] = await Promise.all([startApp({ user: 'ana' }), startApp({ user: 'ana' })])
  const { keyboard } = app.page
  await app.goTo(linkPath)
  for (const [label, text] of [
    ['Routing Number', ' 00555-0101 '],
    ['Account Number', '0012 345-678'],
    ['Confirm Account Number', '0012345678'],
  ] as const) {
    await app.tabTo(field(app, label))
    await keyboard.insertText(text)
  }
  await keyboard.press('Enter')
  await app.sees(/Harbor & Pine Credit Union/)
  expect(await numbersOf(app)).toEqual(['005550101', '0012345678'])
  await app.tabTo(app.page.getByRole('button', { name: 'Agree' }))
  await keyboard.press('Enter')
  await app.sees('Your bank link has been initiated')
  expect(JSON.stringify(await app.leftovers())).not.toContain('12345678')

  const path = await verifyPath()
  await Promise.all([app.goTo(path), other.goTo(path)])
  await other.sees('Harbor & Pine Credit Union')
  expect(await faultsOf(app)).toEqual([])
  // The user may enter the two amounts in either order.
  for (const [index, amount] of (await deposits(app)).reverse().entries()) {
    await app.tabTo(field(app, `Deposit ${index + 1}`))
    await keyboard.type(amount)
  }
  await keyboard.press('Enter')
  for (const window of [app, other]) {
    await window.sees('this bank account has been verified')
    expect(window.path()).toBe(`${path}/1`)
  }
})

test('wrong bank numbers show an error at their field and can be corrected', async () => {
  const app = await startApp({ user: 'ana' })
  await app.goTo(linkPath)
  const routing = field(app, 'Routing Number')
  await app.enter(routing, '00555010')
  await field(app, 'Account Number').focus()
  await app.sees('Only US bank accounts may be linked')
  await app.enter(routing, '0055501')
  await app.sees('Only US bank accounts may be linked')
  await app.enter(routing, '005550101')
  await app.page.getByText('Only US bank accounts').waitFor({ state: 'detached' })

  for (const [changes, text] of [
    [{ 'Routing Number': '00555010' }, 'Routing number must be exactly 9 digits'],
    [{ 'Routing Number': '123456789' }, 'Invalid routing number'],
    [{ 'Account Number': '123' }, 'Account number must be at least 4 digits'],
    [{ 'Account Number': '1'.repeat(18) }, 'Account number must be at most 17 digits'],
    [{ 'Confirm Account Number': '12345678' }, 'Account numbers must be the same'],
  ] as const) {
    await app.goTo(home)
    await app.goTo(linkPath)
    await fillIn(app, changes)
    await app.sees(text)
  }
  await app.enter('Account Number', '12345678')
  await app.page.getByText('Account numbers must be the same').waitFor({ state: 'detached' })
  await app.press(linkButton)
  await app.pressInDialog('Cancel')
  expect(await numbersOf(app)).toEqual(['005550101', '12345678'])
})

test('a bank is linked only once although the answer is lost, and another bank needs a new agreement', async () => {
  const app = await startApp({ user: 'ana' })
  await app.goTo(linkPath)
  await control('next', { call: 'POST /server/wallet/account', effect: 'drop', always: true })
  await fillIn(app)
  await app.press('Agree')
  await app.sees(lostAnswer)
  await control('clear')
  await app.enter('Routing Number', '995550102')
  await app.press(linkButton)
  await app.sees(/First Prairie Savings/)
  await app.pressInDialog('Cancel')
  await fillIn(app)
  await app.press('Agree')
  await app.sees('Account already exists')
  await app.page.getByRole('link', { name: 'My Banks' }).waitFor()
})

test('a user who leaves while the bank is looked up sees no question later', async () => {
  const app = await startApp({ user: 'ana' })
  await app.goTo(linkPath)
  await control('next', { call: 'GET /server/wallet/account/bank/:routingNumber', effect: 'hold' })
  const answer = app.page.waitForResponse(/account\/bank/)
  await fillIn(app)
  await app.goTo(home)
  await app.goTo(linkPath)
  await control('clear')
  await answer
  expect(await numbersOf(app)).toEqual(['', ''])
  expect(await app.page.getByRole('dialog').count()).toBe(0)
  await fillIn(app)
  await app.press('Agree')
  await app.sees('Your bank link has been initiated')
})

test('the third wrong attempt locks the verification, and a lost answer does not count twice', async () => {
  const app = await startApp({ user: 'ana' })
  await link(app)
  await enter(app, ['', ''])
  await app.sees('Please enter a positive value for deposit 1.')
  await enter(app, ['1.00', '1.00'])
  await app.sees(/You entered one or more incorrect amounts/)
  expect(await field(app, 'Deposit 1').inputValue()).toBe('1.00')

  await control('next', { call: 'PUT /server/wallet/account/:bankID/verify', effect: 'drop' })
  await enter(app, ['2.00', '1.00'])
  await app.sees(/You entered one or more incorrect amounts/)
  await enter(app, ['3.00', '1.00'])
  await app.sees(/Verification for this bank account has been locked/)
  await app.page.getByRole('link', { name: 'submit a help ticket' }).click()
  await app.page.getByLabel('How can we help?').waitFor()
  await app.page.goBack()
  await app.sees(/Verification for this bank account has been locked/)
  expect(await field(app, 'Deposit 1').inputValue()).toBe('3.00')
  await control('unlock-banks')
  await enter(app, await deposits(app))
  await app.sees('this bank account has been verified')
})

test("a paycard request contains the employer's e-mail address exactly as the user typed it", async () => {
  const app = await startApp({ user: 'ana' })
  await app.goTo('/wallet/paycards/link')
  await app.press('Submit')
  await app.sees('Paycard Coordinator Email is required')
  await app.enter('Employer Name', 'Juniper Lane Bakery')
  await app.enter('Employer City and State', 'Austin, Texas')
  await app.enter('Paycard Coordinator Name', 'Nadia Flores')
  const email = field(app, 'Paycard Coordinator Email')
  await app.enter(email, 'nadia@juniper')
  await app.press('Submit')
  await app.sees('Email is invalid')
  await app.enter(email, ' Nadia@Juniper.example ')
  await app.press('Submit')
  await app.pressInDialog('Cancel')
  await app.press('Submit')
  const request = app.page.waitForRequest(/paycard\/link\/request/)
  await app.press('Agree')
  expect((await request).postDataJSON()).toMatchObject({ payCardCoordinatorEmail: ' Nadia@Juniper.example ' })
  await app.sees(/your request to link your Juniper Lane Bakery paycard/)
  await app.page.getByRole('link', { name: 'OK' }).click()
  await app.waitForPath(home)
})
