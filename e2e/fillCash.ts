import { expect } from 'vitest'
import type { App } from './startApp'

/** From the dashboard up to the press that creates a deposit or withdrawal of 10.00 with the linked bank. */
export const fillCash = async ({ page }: App, way: string) => {
  await page.getByRole('button', { name: 'Cash In/Out' }).click()
  await page.getByRole('menuitem', { name: way }).click()
  await page.getByLabel('Amount').fill('10.00')
  // The only one is chosen by itself.
  await expect.poll(() => page.getByRole('radio', { name: 'Cedar Valley Bank' }).isChecked()).toBe(true)
}
