import type { Browser, Locator } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { buildShell } from '../host/shell/serveShell'
import { testTimeout } from '../scripts/testTimeout'
import { paste } from './enter'
import { startBrowser } from './startBrowser'
import { hasAllTexts, startKit } from './startKit'

/**
 * How each kind of field handles the habits of users. The columns have the text that a field shows after the user has:
 * - typed it, with a space at the end
 * - typed "9x8" behind its second character
 * - typed "11" over its first two characters
 * - pasted another text ("copied → shown")
 *
 * A cell is empty if its column makes no sense for the field. On phones, the return key moves from each field to the
 * next one, up to an empty line.
 */
const table = `
Label                  | Typed           | 9x8 inserted       | 11 over the start | Pasted

Email Address          | ana@example.com | an9x8a@example.com | 11a@example.com   | ben@example.com
Street                 | 40 Mesquite     | 409x8 Mesquite     | 11 Mesquite       | 2 Elm Road
Password               | secret          | se9x8cret          | 11cret            | a-b c
Amount                 | 1,250.00        | 198,250.00         | 11,250.00         | $1.234,5 → 1,234.50
Country Code           | 593             | 59983              | 113               | +52 → 52
Mobile Number          | 2015550123      | 209x815550123      | 1115550123        | (210) 555-0188
Date of Birth          | 03/30/1990      |                    | 11/30/1990        | 1985-01-02 → 01/02/1985
Date                   | 01/30/2026      |                    | 11/30/2026        | 2026-12-01 → 12/01/2026
Verification Code      | 123456          | 12983456           | 113456            | 987-654 → 987654
Price                  | 20.00           | 2,098.00           | 11.00             | 25 → 25.00
Social Security Number | 1234567         | 129834567          | 1134567           | 987-65-4321 → 987654321
How can we help?       | Nobody answers  | No9x8body answers  | 11body answers    | Please call

Current City           | San Antonio     | Sa9x8n Antonio     | 11n Antonio       | El Paso
Current State          | Kansas          |                    |                   | TX → Texas
Current Zip Code       | 78207           | 789x8207           | 11207             | 79901

All Contacts           | Priya           | Pr9x8iya           | 11iya             | Óscar

Send a Message         | On my way       | On9x8 my way       | 11 my way         | Thanks
`
const [, , ...rows] = table
  .trim()
  .split('\n')
  .map((line) => line.split('|').map((cell) => cell.trim()))

/** Presses where the words of the field's label are, or on the field itself if it has no visible label. */
const pressLabel = async (field: Locator, hasTouch: boolean) => {
  const { x, y } = await field.evaluate(async (element: HTMLInputElement) => {
    element.scrollIntoView({ block: 'center' })
    const [label = element] = element.labels ?? []
    // The label moves when the field gets or loses the focus.
    await Promise.allSettled(label.getAnimations().map(({ finished }) => finished))
    const box = label.getBoundingClientRect()
    return { x: box.x + box.width / 2, y: box.y + box.height / 2 }
  })
  const { mouse, touchscreen } = field.page()
  // A real press takes about this long. The label may move during it.
  await (hasTouch ? touchscreen.tap(x, y) : mouse.click(x, y, { delay: 50 }))
}

const staysOpen = (field: Locator) =>
  field.evaluate(async (element) => {
    // On iPhones, a tap beside the field closes it a moment later.
    await new Promise((resolve) => setTimeout(resolve, 20))
    return element === document.activeElement
  })

let kit: Awaited<ReturnType<typeof startKit>>
let phoneScript: string
let browser: Browser
beforeAll(async () => {
  ;[kit, phoneScript, browser] = await Promise.all([startKit(), buildShell(), startBrowser()])
})
afterAll(async () => {
  await browser.close()
  await kit.stop()
})

test.each([
  { device: 'computer', shell: '' },
  { device: 'iPhone', shell: 'ios' },
  { device: 'Android phone', shell: 'android' },
])('fields handle taps, typed and pasted text, and undo: $device', async ({ shell }) => {
  const hasTouch = shell !== ''
  const viewport = { width: 390, height: 844 }
  const context = await browser.newContext({ hasTouch, viewport })
  context.setDefaultTimeout(testTimeout())
  await context.addInitScript(phoneScript)
  const page = await context.newPage()
  // Parts that load later would move the fields.
  await page.goto(`${kit.url}?shell=${shell}`, { waitUntil: 'networkidle' })
  await hasAllTexts(page)
  const { keyboard } = page
  const press = async (keys: string) => {
    for (const key of keys.split(' ')) await keyboard.press(key)
  }

  for (const [index, [label = '', typed = '', inserted, replaced, pasted = '']] of rows.entries()) {
    if (!label) continue
    // A list of options has the same label as its field.
    const field = page.getByLabel(label, { exact: true }).and(page.locator('input, textarea'))
    const shown = async () => (await field.inputValue()).trim()

    await field.fill('')
    await field.blur()
    for (const state of ['closed', 'open']) {
      await pressLabel(field, hasTouch)
      expect.soft(await staysOpen(field), `${label}: a press on the label of the ${state} field`).toBe(true)
    }
    // Phone keyboards add a space to each word that they complete.
    await keyboard.type(`${typed} `)
    await field.blur()
    await pressLabel(field, hasTouch)
    expect.soft(await shown(), `${label}: typed`).toBe(typed)

    /** Changes the text, and undoes the change. */
    const change = async (way: string, expected: string | undefined, act: () => Promise<void>) => {
      if (!expected) return
      await act()
      expect.soft(await shown(), `${label}: ${way}`).toBe(expected)
      // Browsers differ in how much they undo at once.
      for (let count = 0; count < 5 && (await shown()) !== typed; count++) await press('ControlOrMeta+Z')
      expect.soft(await shown(), `${label}: ${way}, and undone`).toBe(typed)
    }
    await change('inserted', inserted, () => press('Home ArrowRight ArrowRight 9 x 8'))
    await change('replaced', replaced, () => press('Home Shift+ArrowRight Shift+ArrowRight 1 1'))
    const [copied = '', result = copied] = pasted.split(' → ')
    await change('pasted', result, () => paste(field, copied, hasTouch))

    const [next] = rows[index + 1] ?? []
    if (!hasTouch || !next) continue
    await press('Enter')
    const focused = () => {
      const { ariaLabel, labels } = document.activeElement as HTMLInputElement
      return ariaLabel ?? labels?.[0]?.textContent
    }
    expect.soft(await page.evaluate(focused), `${label}: the return key`).toBe(next)
  }
  await context.close()
})
