import { expect } from 'vitest'
import type { App } from './startApp'

/** From the dashboard up to the press that creates a deposit or withdrawal of 10.00 with the linked bank. */
export const fillCash = async (app: App, way: string) => {
  const { page } = app
  await page.getByRole('button', { name: 'Cash In/Out' }).click()
  await page.getByRole('menuitem', { name: way }).click()
  await app.enter(page.getByLabel('Amount'), '10.00')
  // The only one is chosen by itself.
  await expect.poll(() => page.getByRole('radio', { name: 'Cedar Valley Bank' }).isChecked()).toBe(true)
}
