import { expect, test } from 'vitest'
import { testTimeout } from '../scripts/testTimeout'
import { onPhone } from './onPhone'
import { type App, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

const fieldOf = (app: App) => app.page.getByPlaceholder('Send a Message')

const write = async (app: App, text: string) => {
  await app.enter(fieldOf(app), text)
  // Presses the button twice, before the page can react.
  await app.page.getByRole('button', { name: 'Send', exact: true }).evaluate((button: HTMLElement) => {
    button.click()
    button.click()
  })
}

const bubbles = (app: App) => app.page.getByRole('main').getByRole('listitem')

/** The texts of the last messages, without times, days and marks. */
const lastTexts = async (app: App, count: number) =>
  (await bubbles(app).locator('[dir=auto]').allInnerTexts()).slice(-count)

const lookAway = (app: App, isAway: boolean) =>
  app.page.evaluate(
    (state) => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: state })
      document.dispatchEvent(new Event('visibilitychange'))
    },
    isAway ? 'hidden' : 'visible',
  )

test('two users chat, one of them on a phone that loses its network', async () => {
  const { channel } = await control('write', { from: 'luis@example.com', message: 'Hello' })
  const path = `/chat/channel/${channel}`
  const [ana, luis] = await Promise.all([
    startApp({ user: 'ana' }),
    startApp({ path: '/?shell=android', viewport: { width: 360, height: 640 } }),
  ])
  await luis.press('Sign In')
  await luis.signIn('luis@example.com')
  await luis.press('Disable')
  await Promise.all([ana.goTo(path), luis.goTo(`/?shell=android#${path}`)])
  await Promise.all([ana.sees('Hello'), luis.sees('Hello')])

  // The text field and the newest message stay above the keyboard.
  await luis.press(fieldOf(luis))
  const top = 640 - (await onPhone(luis, (phone) => phone.keyboardHeight))
  expect(top).toBeLessThan(640)
  await luis.paste(fieldOf(luis), '<img src=x onerror=alert(1)>\njavascript:alert(2)\n3\n4\n5\n6')
  const bottomOf = async (element: ReturnType<typeof fieldOf>) => {
    const { height = 0, y = 0 } = (await element.boundingBox()) ?? {}
    return y + height
  }
  await expect.poll(() => bottomOf(fieldOf(luis))).toBeLessThanOrEqual(top)
  await expect.poll(() => bottomOf(bubbles(luis).last())).toBeLessThanOrEqual(top)

  // Markup is shown as text. A message that arrives on a hidden page doesn't count as read.
  await lookAway(ana, true)
  await luis.press('Send')
  await ana.sees('<img src=x onerror=alert(1)>')
  await bubbles(luis).last().getByRole('img', { name: 'Sent' }).waitFor()
  await lookAway(ana, false)
  await bubbles(luis).last().getByRole('img', { name: 'Read' }).waitFor()

  await luis.page.context().setOffline(true)
  await write(luis, 'First')
  await write(luis, 'Second')
  await luis.sees("Not sent yet. It goes out when you're back online.")
  await write(ana, 'Meanwhile')
  await luis.page.context().setOffline(false)
  const talk = ['Meanwhile', 'First', 'Second']
  await expect.poll(() => lastTexts(ana, 3), { timeout: testTimeout(20_000) }).toEqual(talk)
  await expect.poll(() => lastTexts(luis, 3)).toEqual(talk)

  // The host gets both messages, but its answers are lost. A reload must neither lose a message nor send it twice.
  await control('next', { call: 'PostChatMessage', effect: 'drop', always: true })
  await write(ana, 'Before the reload')
  await write(ana, 'And one more')
  await luis.sees('Before the reload')
  await ana.page.reload()
  await control('clear')
  const end = ['Second', 'Before the reload', 'And one more']
  await expect.poll(() => lastTexts(luis, 3), { timeout: testTimeout(20_000) }).toEqual(end)
  await expect.poll(() => lastTexts(ana, 3)).toEqual(end)

  // The phone app keeps unsent messages when it is closed, and sends them after the next sign-in.
  await control('next', { call: 'PostChatMessage', effect: 'fail', always: true })
  await write(luis, 'Before the app ended')
  await luis.sees("Not sent yet. It goes out when you're back online.")
  await luis.page.reload()
  await control('clear')
  await luis.signIn('luis@example.com')
  await expect
    .poll(() => lastTexts(ana, 1), { timeout: testTimeout(20_000) })
    .toEqual(['Before the app ended'])

  // A refused message shows an error and returns to the text field.
  await control('next', { call: 'PostChatMessage', effect: 'refuse:body' })
  await write(ana, 'Refused')
  await ana.sees('Failed to send message')
  await expect.poll(() => fieldOf(ana).inputValue()).toBe('Refused')

  // An unfinished message is still there when the user returns from another page.
  await ana.paste(fieldOf(ana), `${'x'.repeat(250)}👩‍👩‍👧‍👦 and more`)
  await ana.goTo('/chat/channels')
  await ana.press(ana.page.getByRole('link', { name: 'Luis Morales' }))
  await expect.poll(() => fieldOf(ana).inputValue()).toBe('x'.repeat(250))

  // A message of the maximum length takes no more letters, but can still be corrected anywhere.
  await ana.paste(fieldOf(ana), 'x'.repeat(256))
  for (const key of ['ControlOrMeta+Home', 'ArrowRight', 'a', 'Delete', 'b']) {
    await ana.page.keyboard.press(key)
  }
  expect(await fieldOf(ana).inputValue()).toBe(`xb${'x'.repeat(254)}`)
})

test('after an outage the chat loads the missing names, and a call that hangs does not block messages', async () => {
  const { channel } = await control('write', { from: 'luis@example.com', message: 'Hello' })
  const app = await startApp({ user: 'ana' })
  const { clock } = app.page
  await clock.install()
  await control('next', { call: 'ChatLookup', effect: 'fail', always: true })
  await app.goTo(`/chat/channel/${channel}`)
  await app.sees('Hello')
  for (let seconds = 0; seconds < 120; seconds += 20) {
    await app.isAnswered()
    await clock.fastForward(20_000)
  }
  const name = app.page.getByRole('heading', { name: 'Luis Morales' })
  expect(await name.count()).toBe(0)
  await control('clear')
  await clock.fastForward(20_000)
  await name.waitFor()

  await control('next', { call: 'PostChatMessage', effect: 'hold' })
  await write(app, 'First')
  await app.isHeld('PostChatMessage')
  await write(app, 'Second')
  await clock.fastForward(10_000)
  await bubbles(app).last().getByRole('img', { name: 'Sent', exact: true }).waitFor()
  expect(await lastTexts(app, 2)).toEqual(['First', 'Second'])
})

test('a message that is not sent yet is kept when a release has deleted the next page', async () => {
  const { channel } = await control('write', { from: 'luis@example.com', message: 'Hello' })
  const app = await startApp({ user: 'ana', path: `/chat/channel/${channel}` })
  await app.enter(fieldOf(app), 'On my way')
  await app.page.route('**/assets/PageUserStatementsMain-*', (route) => route.fulfill({ status: 404 }))
  await app.goTo('/user/statements')
  await app.sees("There's a new version. Please reload the page.")
  await app.page.goBack()
  expect(await fieldOf(app).inputValue()).toBe('On my way')
})

test('a long conversation opens at its end, loads older messages without a gap and keeps its place', async () => {
  const from = 'rosa@example.com'
  await control('messages', { from, count: 5000 })
  const { channel } = await control('write', { from, message: 'The newest' })
  const ana = await startApp({ user: 'ana' })
  await ana.goTo(`/chat/channel/${channel}`)
  await ana.sees('The newest')

  await bubbles(ana).last().hover()
  for (let first = 5000; first > 4800; await ana.page.mouse.wheel(0, -400)) {
    const shown = (await lastTexts(ana, 100)).flatMap((text) => /^Message (\d+)$/.exec(text)?.[1] ?? [])
    first = Number(shown[0] ?? first)
    expect(shown).toEqual(shown.map((_, index) => String(first + index)))
  }

  const topOf = async (text: string) => (await ana.page.getByText(text, { exact: true }).boundingBox())?.y
  // Waits until the older messages are loaded and nothing moves.
  await ana.isAnswered()
  const [read = ''] = await lastTexts(ana, 5)
  const place = await topOf(read)
  await control('write', { from, message: 'Are you there?' })
  const leadsDown = ana.page.getByRole('button', { name: '1 message' })
  await leadsDown.waitFor()
  expect(await topOf(read)).toBe(place)
  await leadsDown.click()
  await ana.sees('Are you there?')
  await leadsDown.waitFor({ state: 'detached' })
})
