import type { App } from './startApp'

/** Opens a cash-out from the dashboard and fills in the form. The next press asks Western Union for its charges. */
export const fillCashOut = async (app: App, amount: string) => {
  const { page } = app
  await page.getByRole('button', { name: 'Cash In/Out' }).click()
  await page.getByRole('menuitem', { name: 'Cash Out' }).click()
  await app.enter(page.getByLabel('Amount'), amount)
  await page.getByRole('radio', { name: 'Western Union' }).check({ force: true })
  await page.getByRole('button', { name: 'Next' }).click()
  await app.enter('Legal First Name', 'Luz')
  await app.enter('Legal Last Name', 'Santos')
}
