import type { App } from './startApp'

/** From the dashboard up to the press that asks Western Union for a transfer. */
export const fillTransfer = async ({ page }: App, amount: string, mtcn: string) => {
  await page.getByRole('button', { name: 'Cash In/Out' }).click()
  await page.getByRole('menuitem', { name: 'Cash In' }).click()
  await page.getByLabel('Amount').fill(amount)
  await page.getByRole('radio', { name: 'Western Union' }).check({ force: true })
  await page.getByRole('button', { name: 'Next' }).click()
  await page.getByLabel('MTCN').fill(mtcn)
  await page.getByLabel('Relationship To Sender').selectOption('Friend')
}
