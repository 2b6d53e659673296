import { expect, test } from 'vitest'
import { testTimeout } from '../scripts/testTimeout'
import { type App, home, startTestApps } from './startApp'

const { startApp } = startTestApps()

/** The name of the field that has the focus, or the text of any other element that has it. */
const focus = ({ page }: App) =>
  page.evaluate(() => {
    const { activeElement } = document
    return activeElement?.getAttribute('name') ?? (activeElement as HTMLElement).textContent
  })

test('each step gives the focus to its first field, or to its heading if it has no field', async () => {
  const app = await startApp({ user: 'ana' })
  const { page } = app
  const next = () => page.keyboard.press('Enter')
  for (const [go, place] of [
    [() => app.press('Send'), 'find-user'],
    [() => page.keyboard.type('luis@example.com').then(next), 'amount'],
    [() => page.keyboard.type('10.00').then(next), 'Confirm Transfer'],
    [() => app.press('Back'), 'amount'],
    // The key does nothing until the user has had time to see the page.
    [() => app.isAnswered().then(next), 'Confirm Transfer'],
    [() => app.press('Confirm'), 'Send Money Receipt'],
    [() => app.press('Done'), 'Cash'],
  ] as const) {
    await go()
    await expect.poll(() => focus(app), { timeout: testTimeout(15_000) }).toBe(place)
  }
})

test('Back on a receipt leaves the flow, Back after Done opens the receipt, and the next form is empty', async () => {
  const app = await startApp({ user: 'ana' })
  const { page } = app
  await app.sendMoney({ to: 'luis@example.com', amount: '2.00' })
  await app.press('Confirm')
  await app.sees('Send Money Receipt')
  const receipt = app.path()
  await page.goBack()
  await app.waitForPath(home)

  await app.sendMoney({ to: 'luis@example.com', amount: '3.00' })
  await app.press('Back')
  const amount = page.getByLabel('Amount')
  await expect.poll(() => amount.inputValue()).toBe('3.00')
  await app.press('Back')
  await page.getByLabel('To').waitFor()
  await app.press('Next')
  await expect.poll(() => amount.inputValue()).toBe('3.00')
  await app.press('Next')
  await app.press('Cancel')
  await expect.poll(() => amount.inputValue()).toBe('')
  await app.enter(amount, '4.00')
  await app.press('Next')
  await app.press('Confirm')
  await app.sees('Send Money Receipt')
  const latest = app.path()
  expect(latest).not.toBe(receipt)
  await app.press('Done')
  await app.waitForPath(home)
  await page.goBack()
  await app.waitForPath(latest)
  await app.press('Done')
  await app.press('Send')
  expect(await page.getByLabel('To').inputValue()).toBe('')
})

test('steps slide sideways while the title and the buttons stay, unless the user wants no motion', async () => {
  const app = await startApp({ user: 'ana' })
  const { page } = app
  /** For each text, the direction in which its element has moved halfway through the animation. */
  const shifts = (words: string[]) =>
    page.evaluate((texts) => {
      for (const animation of document.getAnimations()) {
        if (animation.effect?.getTiming().duration !== 320) continue
        animation.pause()
        animation.currentTime = 160
      }
      const shiftOf = (text: string) => {
        const found = [...document.querySelectorAll<HTMLElement>('label, h1, button')].find(
          (element) => element.textContent.trim() === text,
        )
        const moved = found?.closest<HTMLElement>('[data-step-content], #app-root')
        return moved?.id ? 0 : Math.sign(moved?.getBoundingClientRect().left ?? Number.NaN)
      }
      const result = texts.map(shiftOf)
      for (const animation of document.getAnimations()) animation.finish()
      return result
    }, words)

  await page.emulateMedia({ reducedMotion: 'no-preference' })
  await app.press('Send')
  await app.enter('To', 'luis@example.com')
  await page.getByRole('button', { name: 'Next' }).click({ trial: true })
  // Stops all animations. On a slow machine they would otherwise end before the check.
  const motion = await page.context().newCDPSession(page)
  await motion.send('Animation.enable')
  await motion.send('Animation.setPlaybackRate', { playbackRate: 0 })
  await app.press('Next')
  await page.locator('[name=amount]').waitFor()
  expect(await shifts(['To', 'Amount', 'Send Money', 'Next'])).toEqual([-1, 1, 0, 0])

  await page.emulateMedia({ reducedMotion: 'reduce' })
  // The new step ignores taps for a moment, even if its animations were ended.
  await page.waitForTimeout(500)
  await app.press('Back')
  await page.getByLabel('To').waitFor()
  expect(await shifts(['To', 'Send Money'])).toEqual([0, 0])
})

test('a form still checks its values without a network', async () => {
  const app = await startApp({ user: 'ana' })
  const check = app.page.waitForResponse(/validateUserHandle/)
  await app.press('Send')
  await check
  // The client then loads more files.
  await app.isAnswered()
  await app.page.context().setOffline(true)
  await app.press('Next')
  await app.sees('Email Address or Mobile Number is required')
})

/** Presses a button and types into a field before the page can react. */
const pressAndType = ({ page }: App, ...hurry: readonly [button: string, field: string, text: string]) =>
  page.evaluate(([button, field, text]) => {
    document.querySelector<HTMLElement>(button)?.click()
    document.querySelector<HTMLElement>(field)?.focus()
    document.execCommand('insertText', false, text)
  }, hurry)

test('typing right after a press on Save changes nothing, and the field with an error gets the focus', async () => {
  const app = await startApp({ user: 'ana', path: '/user/settings/mobile-number/change' })
  const number = app.page.getByLabel('Mobile Number')
  await app.enter(number, '2105550177')
  for (const text of ['', '9']) {
    await pressAndType(app, 'main [type=submit]', '[name=newPhoneNumber]', text)
    await expect.poll(() => focus(app)).toBe('password')
  }
  expect(await number.inputValue()).toBe('2105550177')
})

test('a key that is pressed right after Next does not change the chosen person', async () => {
  const app = await startApp({ user: 'ana', path: '/wallet/send-money/user' })
  await app.page.getByRole('option', { name: /Teresa/ }).click()
  await pressAndType(app, '#next', '[name=find-user]', 'x')
  await app.waitForPath('/wallet/send-money/user/teresa%40example.com/amount')
})
