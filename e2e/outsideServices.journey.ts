import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { type App, home, startTestApps } from './startApp'

// The journeys replace the script of each service. These settings add the services to the content policy.
const { startApp } = startTestApps({
  ANALYTICS_ID: 'tarnel=G-TEST',
  ANDROID_APP: 'tarnel=example.tarnel.wallet',
  MAPS_KEY: 'browser-key',
  PLAID_SCRIPT: 'https://cdn.plaid.example/link/v2/stable/link-initialize.js',
})

const script = (file: string) => readFileSync(new URL(`../host/${file}`, import.meta.url), 'utf8')

/** Answers all requests to other hosts, some of them with these scripts. Returns each request with its referrer. */
const playOutside = async ({ page }: App, scripts: Readonly<Record<string, string>>) => {
  const asked: string[] = []
  await page.route(/^https:/, async (route) => {
    const request = route.request()
    const { host } = new URL(request.url())
    asked.push(`${request.url()} ${request.headers().referer}`)
    await route.fulfill({
      body: scripts[host] ?? '',
      contentType: request.resourceType() === 'document' ? 'text/html' : 'text/javascript',
      headers: { 'access-control-allow-origin': '*' },
    })
  })
  return asked
}

test.each([
  { bank: 'First Prairie Savings', atBank: [] },
  { bank: 'Harbor & Pine Credit Union', atBank: ['Sign in and share'] },
])('Plaid links $bank', async ({ atBank, bank }) => {
  const app = await startApp({ user: 'ana' })
  await app.waitForPath(home)
  await playOutside(app, { 'cdn.plaid.example': script('plaid/static/link.js') })
  await app.goTo('/wallet/banks/link/plaid')
  await app.press('Connect a bank account with Plaid.')
  // Plaid's dialog is a frame that a style attribute places over the page.
  const position = await app.page.evaluate(async () => {
    const frame = Object.assign(document.createElement('iframe'), {
      src: 'https://cdn.plaid.example/link.html',
    })
    frame.setAttribute('style', 'position: fixed')
    document.body.append(frame)
    await new Promise((resolve) => {
      frame.onload = resolve
    })
    const shown = getComputedStyle(frame).position
    frame.remove()
    return shown
  })
  expect(position).toBe('fixed')
  for (const button of [bank, ...atBank]) await app.press(button)
  await app.sees(`Your ${bank} account has been linked.`)
})

/** According to Google, its map also loads these: a picture of a place, a call and a generated script. */
const mapLoads = `
  new Image().src = 'https://lh3.googleusercontent.com/place'
  fetch('https://www.google.com/maps/vt')
  const made = URL.createObjectURL(new Blob([''], { type: 'text/javascript' }))
  document.head.append(Object.assign(document.createElement('script'), { src: made }))
  fetch(made)`

/** When Google refuses a key, it shows an error in place of the map, then calls `gm_authFailure`. */
const refusal = `
  const Town = google.maps.Map
  google.maps.Map = class extends Town {
    constructor(element, options) {
      super(element, options)
      element.append('This page can’t load Google Maps correctly.')
    }
  }`

test.each([
  { key: 'good', added: mapLoads, maps: 1 },
  { key: 'refused', added: refusal, maps: 0 },
])('with a $key key for Google Maps, the user can choose from the places nearby', async ({ added, maps }) => {
  const app = await startApp({ user: 'ana' })
  const { page } = app
  await app.waitForPath(home)
  await page.context().grantPermissions(['geolocation'])
  await page.context().setGeolocation({ latitude: 17.0654, longitude: -96.7237 })
  await playOutside(app, { 'maps.googleapis.com': script('maps/static/maps.js') + added })
  await app.goTo('/wallet/withdraw/currency/MXN')
  await app.enter(page.getByLabel('Amount'), '250.00')
  await page.getByRole('radio').last().check({ force: true })
  await app.press('Next')
  await page.getByRole('region', { name: 'Map' }).waitFor()
  if (maps === 0) await page.evaluate('gm_authFailure()')
  await page.getByRole('option').first().waitFor()
  await expect.poll(() => page.getByText('This page can’t load').count()).toBe(0)
  expect(await page.getByRole('region', { name: 'Map' }).count()).toBe(maps)
})

/** Like Google's tag, this reads from the page what the client doesn't tell it. */
const tag = `
  const [, , given] = [...dataLayer].find(([name]) => name === 'config')
  const sent = { dl: location.href, dr: document.referrer, dt: document.title }
  for (const [name, key] of [['dl', 'page_location'], ['dr', 'page_referrer'], ['dt', 'page_title']])
    sent[name] = given[key] ?? sent[name]
  fetch('https://region1.google-analytics.com/g/collect?' + new URLSearchParams(sent), { method: 'POST' })`

test('analytics counts visits, but gets no personal data, addresses or referrers', async () => {
  const app = await startApp()
  const { page } = app
  const asked = await playOutside(app, { 'www.googletagmanager.com': tag })
  const address = `http://tarnel.localhost:${app.host.port}/user/sign-in?token=s3cret&of=ana%40example.com`
  await page.goto(address)
  await page.evaluate((next) => location.assign(next), `${address}&again`)
  await expect.poll(() => asked.filter((request) => request.includes('/g/collect')).length).toBe(2)
  expect(asked.join('\n')).not.toMatch(/s3cret|ana@|ana%40|sign-in/)
  expect(await page.evaluate(() => document.referrer)).toBe(`http://tarnel.localhost:${app.host.port}/`)
  expect(asked.at(-1)).toContain('?dl=https%3A%2F%2Ftarnel.example%2F&dr=&dt=Tarnel')
  expect(
    await page
      .locator('link[rel=alternate]')
      .evaluateAll((links) => links.map((link) => link.getAttribute('href'))),
  ).toEqual([
    'android-app://example.tarnel.wallet/https/tarnel.example',
    'android-app://example.tarnel.wallet/http/tarnel.example',
  ])
})
