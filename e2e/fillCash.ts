import { expect } from 'vitest'
import type { App } from './startApp'

/** Opens a deposit or withdrawal from the dashboard and fills in the form. The next press creates the transaction. */
export const fillCash = async (app: App, way: string) => {
  const { page } = app
  await page.getByRole('button', { name: 'Cash In/Out' }).click()
  await page.getByRole('menuitem', { name: way }).click()
  await app.enter(page.getByLabel('Amount'), '10.00')
  // The form selects the only bank by itself.
  await expect.poll(() => page.getByRole('radio', { name: 'Cedar Valley Bank' }).isChecked()).toBe(true)
}
