import type { App } from './startApp'

/** Reads what an open question is about, and comes back. */
export const readFirst = async ({ page }: App, agreement: string) => {
  const form = page.url()
  await page.getByRole('dialog').getByRole('link', { name: agreement }).click()
  await page.locator('main [lang]').first().waitFor()
  await page.goBack()
  await page.waitForURL(form)
}
