import { expect } from 'vitest'
import { testTimeout } from '../scripts/testTimeout'
import type { App } from './startApp'

interface Speech {
  /** What live regions have said since the last press. */
  readonly said: string[]
  hasFocusMoved: boolean
}

/** Notes what screen readers read by themselves: changed live regions, new alerts, and the new focus. Runs in the page. */
const noteSpeech = () => {
  const speech: Speech = { said: [], hasFocusMoved: false }
  const regions = '[role=alert], [role=status], [role=log]'
  new MutationObserver((changes) => {
    const changed = new Set<Element>()
    for (const { addedNodes, target } of changes) {
      const region = (target instanceof Element ? target : target.parentElement)?.closest(regions)
      if (region) changed.add(region)
      for (const node of addedNodes) {
        if (!(node instanceof Element)) continue
        // A status that is added together with its text may stay unread.
        for (const alert of node.parentElement?.querySelectorAll('[role=alert]') ?? []) {
          if (node.contains(alert)) changed.add(alert)
        }
      }
    }
    for (const region of changed) {
      const text = region.textContent?.trim()
      if (text && region.isConnected && !region.closest('[aria-hidden=true], [inert]')) speech.said.push(text)
    }
  }).observe(document.body, { characterData: true, childList: true, subtree: true })
  addEventListener('focusin', () => {
    speech.hasFocusMoved = true
  })
  Object.assign(globalThis, { speech })
}

/**
 * A user who can't see the page. Moves with the Tab key, and knows only what a screen reader says: roles, names and
 * descriptions, as Chromium gives them to screen readers, and live regions.
 */
export const listenTo = async (app: App) => {
  const { page } = app
  // The page may still be loading.
  await app.isAnswered()
  await page.evaluate(noteSpeech)
  const browser = await page.context().newCDPSession(page)

  /** What the browser tells screen readers about an element, and about all elements around it. */
  const describe = async (expression: string) => {
    const { result } = await browser.send('Runtime.evaluate', { expression })
    if (!result.objectId) return []
    const { nodes } = await browser.send('Accessibility.getPartialAXTree', { objectId: result.objectId })
    return nodes
      .filter(({ ignored }) => !ignored)
      .map(({ description, name, role }) => ({
        role: String(role?.value),
        name: String(name?.value ?? '')
          .replaceAll('\u200b', '')
          .trim(),
        description: String(description?.value ?? ''),
      }))
  }

  const focused = async () => {
    const [element, ...around] = await describe('document.activeElement')
    const dialog = around.find(({ role }) => role === 'dialog')
    return { element, dialog }
  }

  /** Everything that has been said since the last press. */
  const heard = async () => {
    const { hasFocusMoved, said } = await page.evaluate(
      () => (globalThis as unknown as { speech: Speech }).speech,
    )
    if (!hasFocusMoved) return said
    const { dialog, element } = await focused()
    const texts = [dialog, element].flatMap((part) => [part?.name, part?.description])
    return [...said, ...texts.filter(Boolean)]
  }

  const press = async (key: string) => {
    await page.evaluate(() =>
      Object.assign((globalThis as unknown as { speech: Speech }).speech, { said: [], hasFocusMoved: false }),
    )
    await page.keyboard.press(key)
  }

  return {
    heard,
    press,
    type: (text: string) => page.keyboard.type(text),

    /** Moves to the control with this name, and presses it. */
    choose: async (name: string | RegExp, key = 'Enter') => {
      const isIt = (found = '') => (typeof name === 'string' ? found === name : name.test(found))
      let presses = 0
      for (; !isIt((await focused()).element?.name); presses++) {
        if (presses > 60) throw new Error(`The keyboard does not reach "${name}".`)
        await page.keyboard.press('Tab')
      }
      // A control that has just got the focus ignores Enter until the user has had time to hear its name.
      if (presses === 0) await page.waitForTimeout(500)
      await press(key)
    },

    /** Expects that a text was said once since the last press, and that the focus is not lost. */
    hears: async (text: string) => {
      const times = async () => (await heard()).filter((part) => part?.includes(text)).length
      await expect
        .poll(times, { timeout: testTimeout(10_000) })
        .toBeGreaterThan(0)
        .catch(() => {})
      expect.soft(await heard(), `after the last press`).toContainEqual(expect.stringContaining(text))
      expect.soft(await times(), `how often "${text}" was said`).toBeLessThan(2)
      const isLost = () => page.evaluate(() => document.activeElement === document.body)
      expect.soft(await isLost(), `whether the focus is lost after "${text}"`).toBe(false)
    },

    /** The names of all buttons that a screen reader can reach. */
    buttons: async () => {
      const { nodes } = await browser.send('Accessibility.getFullAXTree')
      return nodes
        .filter(({ ignored, role }) => !ignored && role?.value === 'button')
        .map(({ name }) => name?.value)
    },
  }
}
