import type { Locator } from 'playwright-core'

/** The middle of a field's label, or the nearest point of the field. Without a label it is the field's own middle. */
const middleOfLabel = (field: HTMLElement) => {
  const [label = field] = (field as HTMLInputElement).labels ?? []
  const box = field.getBoundingClientRect()
  const words = label.getBoundingClientRect()
  const within = (place: number, size: number) => Math.min(Math.max(place, 1), size - 1)
  return {
    x: within(words.x + words.width / 2 - box.x, box.width),
    y: within(words.y + words.height / 2 - box.y, box.height),
  }
}

/** Presses a field where its label is, and selects what the field holds. */
const openField = async (field: Locator, hasTouch: boolean) => {
  const position = await field.evaluate(middleOfLabel)
  // A real press takes about this long. The label moves during it.
  await (hasTouch ? field.tap({ position }) : field.click({ position, delay: 30 }))
  await field.page().keyboard.press('ControlOrMeta+A')
}

/** Fills a field like a user: presses its label and types. */
export const enter = async (field: Locator, text: string, hasTouch = false) => {
  const { keyboard } = field.page()
  await openField(field, hasTouch)
  await (text ? keyboard.type(text) : keyboard.press('Delete'))
}

/** Fills a field with copied text. */
export const paste = async (field: Locator, text: string, hasTouch = false) => {
  const page = field.page()
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await page.evaluate((copied) => navigator.clipboard.writeText(copied), text)
  await openField(field, hasTouch)
  await page.keyboard.press('ControlOrMeta+V')
}
