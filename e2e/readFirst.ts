import { expect } from 'vitest'
import type { App } from './startApp'

/** Reads an agreement from an open question. Back must return to the same place without opening a keyboard. */
export const readFirst = async ({ page }: App, agreement: string) => {
  const form = page.url()
  const place = () =>
    page.evaluate(() => ({
      top: document.querySelector('[data-step-content]')?.scrollTop,
      isTyping: document.activeElement?.matches('input'),
    }))
  const link = page.getByRole('dialog').getByRole('link', { name: agreement })
  await link.waitFor()
  const before = await place()
  await link.click()
  await page.locator('main [lang]').first().waitFor()
  await page.goBack()
  await page.waitForURL(form)
  await expect.poll(place).toEqual(before)
}
