import { availableParallelism, loadavg } from 'node:os'
import type { Browser } from 'playwright-core'
import { startBrowser } from '../e2e/startBrowser'
import { startHost, type TestHost } from '../e2e/startHost'
import { demoPassword } from '../host/seed/addUser'
import { answerTimes, openWithHistory } from './bench/answers'
import { longestFrame } from './bench/scrolling'
import { paintedAfter, slowdown } from './bench/slowPhone'
import { builtSizes } from './builtSizes'

const starts = 5

const median = (values: readonly number[]) =>
  Math.round(values.toSorted((a, b) => a - b)[values.length >> 1] ?? Number.NaN)

const signedInCookies = async (browser: Browser, url: string) => {
  const context = await browser.newContext()
  const page = await context.newPage()
  await page.goto(url)
  await page.locator('[type=email]').fill('ana@example.com')
  await page.locator('[type=password]').fill(demoPassword)
  await page.keyboard.press('Enter')
  await page.getByText('Recent Transactions').waitFor()
  const cookies = await context.cookies()
  await context.close()
  return cookies
}

const startTimes = async (browser: Browser, { port }: TestHost) => {
  const url = `http://localhost:${port}/`
  const cookies = await signedInCookies(browser, url)
  const signIn: number[] = []
  const dashboard: number[] = []
  for (let start = 0; start < starts; start++) {
    signIn.push(await paintedAfter(browser, url, '[type=email]'))
    dashboard.push(await paintedAfter(browser, url, 'main li a, main li button', cookies))
  }
  return { dashboard, signIn }
}

// Chromium's headless shell scrolls less smoothly.
process.env.CHROMIUM ??= 'chromium'
const browser = await startBrowser()
const host = await startHost()
try {
  const { first, further } = builtSizes()
  const start = await startTimes(browser, host)
  const short = await answerTimes(browser, host, 10)
  const long = await answerTimes(browser, host, 10_000)
  const phone = await openWithHistory(browser, host, 10_000)
  await phone.getByRole('link', { name: 'All', exact: true }).click()
  const frame = await longestFrame(phone, 2000)
  const fastFrame = await longestFrame(phone, 8000)
  console.info(`On a phone: CPU slowed ${slowdown} times, 1.6 Mbit/s, 150 ms. Medians.`)
  console.table({
    'script of the sign-in page, KB': { measured: first, aim: 220, must: 300 },
    'largest further piece of script, KB': {
      measured: further.find(({ ownGate }) => !ownGate)?.size,
      aim: 30,
      must: 60,
    },
    'sign-in page painted, ms': { measured: median(start.signIn), aim: 2500, must: 3000 },
    'dashboard painted, signed in, ms': { measured: median(start.dashboard), aim: 3000, must: 4000 },
    'press to answer, ms': { measured: median(short.presses), aim: 50, must: 100 },
    'press to answer, 10,000 transactions': { measured: median(long.presses), aim: 50, must: 100 },
    'merge a pushed transaction and redraw, ms': { measured: median(short.pushes), aim: 50, must: 100 },
    'the same with 10,000 transactions': { measured: median(long.pushes), aim: 50, must: 100 },
    'longest frame in the activity of 10,000 rows, ms': { measured: frame, aim: 16, must: 50 },
    'the same at four times the speed': { measured: fastFrame, aim: 16, must: 50 },
  })
  const load = loadavg()[0] ?? 0
  if (load > availableParallelism() / 2) {
    console.warn(`The machine is busy (load ${load.toFixed(1)}): the results are better on a quiet machine.`)
  }
} finally {
  await browser.close()
  host.stop()
}
