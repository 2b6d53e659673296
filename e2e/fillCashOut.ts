import type { App } from './startApp'

/** From the dashboard up to the press that asks Western Union what it takes for the cash. */
export const fillCashOut = async ({ page }: App, amount: string) => {
  await page.getByRole('button', { name: 'Cash In/Out' }).click()
  await page.getByRole('menuitem', { name: 'Cash Out' }).click()
  await page.getByLabel('Amount').fill(amount)
  await page.getByRole('radio', { name: 'Western Union' }).check({ force: true })
  await page.getByRole('button', { name: 'Next' }).click()
  await page.getByLabel('Legal First Name').fill('Luz')
  await page.getByLabel('Legal Last Name').fill('Santos')
}
