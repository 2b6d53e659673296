/*
 * Pays bills in a browser as different users, through the app that startApp returns, while control
 * changes how the host answers. Each test opens the bill page from the wallet's menu, picks a
 * country, and then works with the companies listed for it. The locators are built once and looked
 * up again at every use, so one constant serves before and after a change of page. Counts and
 * input values are read without waiting for the right value, so a step that waits for the page to
 * settle has to come first.
 */
import { expect, test } from 'vitest'
import { type App, home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

/**
 * The name attribute is the same in both languages, unlike the label, so the en-US and es-MX tests
 * can share this.
 */
const choose = ({ page }: App, country: 'MX' | 'US') => page.locator('[name=vendors]').selectOption(country)

/**
 * Matches a part of the text, so "Luz del Valle" alone finds two items. A press needs exactly one
 * match, which is why some callers add the kind of bill.
 */
const company = ({ page }: App, name: string) => page.getByRole('listitem').filter({ hasText: name })

test('to pay a saved company again, the user only enters the amount', async () => {
  const app = await startApp({ user: 'ana' })
  await app.press('Pay Bills')
  await choose(app, 'MX')
  const electricity = company(app, 'Luz del Valle - Recibo de luz').getByRole('button')
  const amount = app.page.getByLabel('Price / Amount to pay')
  await app.press(electricity)
  await app.enter(amount, '95.50')
  await app.press('Back')
  await app.press(electricity)
  expect(await amount.inputValue()).toBe('95.50')
  await app.press('Submit')
  await app.press('Confirm')
  await app.sees('Payment Order')
  await app.sees('0418550142')
  await app.press('Done')
  await app.waitForPath(home)

  // The form of the next bill doesn't have the amount of this one.
  await app.press('Pay Bills')
  await app.press(company(app, 'Clearbell Mobile').getByRole('button'))
  // Waits for a text of the new bill, so that the amount below is read from its form.
  await app.sees('2105550101')
  expect(await amount.inputValue()).toBe('')
})

test.each([
  {
    locale: 'en-US',
    pay: 'Pay Bills',
    find: 'Find a vendor',
    mine: 'My Vendors',
    none: 'No vendors match your search',
  },
  {
    locale: 'es-MX',
    pay: 'Servicios',
    find: 'Buscar una empresa',
    mine: 'Empresas a las que pagas',
    none: 'No encontramos esa empresa.',
  },
])('in $locale a few letters find a company, and Back opens the list of its country', async (texts) => {
  const app = await startApp({ user: 'ana', locale: texts.locale })
  await app.press(texts.pay)
  await choose(app, 'MX')
  const search = app.page.getByLabel(texts.find)
  await app.enter(search, 'telefonia')
  const found = company(app, 'Telefonía Jacaranda')
  await found.waitFor()
  // The list shrinks some time after the typing, and count() doesn't wait, so it is polled. Once
  // one item is left, the heading can be checked without polling.
  await expect.poll(() => app.page.getByRole('listitem').count()).toBe(1)
  expect(await app.page.getByText(texts.mine).count()).toBe(0)

  await app.enter(search, 'luz del')
  await app.sees(texts.mine)
  await expect.poll(() => company(app, 'Luz del Valle').count()).toBe(2)
  await app.enter(search, 'luz del sur')
  await app.sees(texts.none)

  await app.enter(search, 'telefonia')
  await app.press(found.getByRole('button'))
  // The bill must be open before goBack, or the browser would leave the list instead of returning
  // to it.
  await app.page.locator('#next').waitFor()
  await app.page.goBack()
  await app.sees(texts.mine)
  expect(await search.inputValue()).toBe('')
})

test('Mexican bills need another account than the card, and the change keeps what the user typed before', async () => {
  const app = await startApp({ user: 'ana' })
  await app.press('Card')
  await app.page.locator('[aria-current=page]', { hasText: 'Card' }).waitFor()
  await app.press('Pay Bills')
  const electricity = company(app, 'Brightwell Electric').getByRole('button')
  const amount = app.page.getByLabel('Price / Amount to pay')
  await app.press(electricity)
  await app.enter(amount, '60.25')
  await app.press('Back')
  await choose(app, 'MX')
  await app.sees('Choose Payment Account')
  await app.press('Submit')
  // Two items match this company, and waitFor fails on more than one, hence first().
  await company(app, 'Luz del Valle').first().waitFor()
  await choose(app, 'US')
  await app.press(electricity)
  expect(await amount.inputValue()).toBe('60.25')
})

test.each([
  { locale: 'en-US', pay: 'Pay Bills', title: 'MXN Required', close: 'Close', convert: 'Convert' },
  { locale: 'es-MX', pay: 'Servicios', title: 'Necesitas MXN', close: 'Cerrar', convert: 'Cambiar moneda' },
])('in $locale, a user without pesos is told so and can convert money', async (texts) => {
  const app = await startApp({ user: 'luis', locale: texts.locale })
  await app.press(texts.pay)
  await choose(app, 'MX')
  await app.sees(texts.title)
  await app.press(texts.close)
  // Leaving Mexico and choosing it again brings back the message that was closed, so closing it
  // doesn't silence it for good.
  await choose(app, 'US')
  await choose(app, 'MX')
  await app.press(texts.convert)
  await app.waitForPath('/wallet/convert/currency/MXN/flip/1')
})

test('a user in Mexico is not told to buy pesos, and can retry if the companies fail to load', async () => {
  const app = await startApp({ user: 'carmen' })
  const products = 'GET /server/billpay/v2/products'
  // Set before the page opens, because it applies to the next such call. The call after it, made
  // by Retry, succeeds.
  await control('next', { call: products, effect: 'refuse:serverError' })
  await app.press('Pay Bills')
  await app.sees('Failed to load vendors, please try again.')
  await app.press('Retry')
  await company(app, 'Gas del Altiplano - Recibo de gas').waitFor()
  expect(await app.page.getByRole('dialog').count()).toBe(0)
})
