import type { App } from './startApp'

/** Opens a cash-in from the dashboard and fills in the form. The next press asks Western Union for the transfer. */
export const fillTransfer = async (app: App, amount: string, mtcn: string) => {
  const { page } = app
  await page.getByRole('button', { name: 'Cash In/Out' }).click()
  await page.getByRole('menuitem', { name: 'Cash In' }).click()
  await app.enter(page.getByLabel('Amount'), amount)
  await page.getByRole('radio', { name: 'Western Union' }).check({ force: true })
  await page.getByRole('button', { name: 'Next' }).click()
  await app.enter('MTCN', mtcn)
  await page.getByLabel('Relationship To Sender').selectOption('Friend')
}
