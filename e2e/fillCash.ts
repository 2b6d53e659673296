import type { App } from './startApp'

/** From the dashboard up to the press that creates a deposit or withdrawal of 10.00 with the linked bank. */
export const fillCash = async ({ page }: App, way: string) => {
  await page.getByRole('button', { name: 'Cash In/Out' }).click()
  await page.getByRole('link', { name: way }).click()
  await page.getByLabel('Amount').fill('10.00')
  await page.getByRole('radio', { name: 'Cedar Valley Bank' }).check({ force: true })
}
