import { expect, test } from 'vitest'
import { type App, startTestApps } from './startApp'

const { startApp } = startTestApps({ SENTRY_DSN: 'https://key@reports.example/7' })

const collectReports = async ({ page }: App) => {
  const reports: string[] = []
  await page.route('https://reports.example/**', async (route) => {
    reports.push(route.request().postData() ?? '')
    await route.fulfill({ json: {}, headers: { 'access-control-allow-origin': '*' } })
  })
  return reports
}

test('an error report contains no personal data', async () => {
  const app = await startApp({ path: '/user/sign-in?token=s3cret&of=ana%40example.com' })
  const reports = await collectReports(app)
  await app.page.evaluate(() => {
    const photo = Object.assign(document.createElement('img'), { alt: 'Luis Morales' })
    document.body.append(photo)
    photo.click()
    history.pushState(null, '', '/chat/channel/1/Luis%20Morales')
    const { controller } = globalThis as unknown as { controller: { captureError(...args: unknown[]): void } }
    controller.captureError(new Error('No answer for ana@example.com, +1 (818) 555-0102'), {
      token: 's3cret',
      address: '/user/7/phone/%2B18185550102/reset-password-phone',
    })
  })
  await expect.poll(() => reports.join('\n')).toMatch(/No answer for \.\.\./)
  expect(reports.join('\n')).toContain('"environment":"development"')
  expect(reports.join('\n')).not.toMatch(/s3cret|Luis|ana@|ana%40|555-0102|8185550102/)
})

test('a page that is still loading after ten seconds is reported, and appears later', async () => {
  const app = await startApp({ path: '/user/sign-in' })
  const reports = await collectReports(app)
  let answer = () => {}
  const isTime = new Promise<void>((resolve) => {
    answer = resolve
  })
  await app.page.route(/ContactUsMain/, async (route) => {
    await isTime
    await route.continue()
  })
  await app.page.clock.install()
  await app.press(app.page.getByRole('link', { name: 'Contact Us' }))
  await app.page.getByRole('progressbar').waitFor()
  await app.page.clock.fastForward(10_000)
  await app.sees('Error Loading!')
  await expect.poll(() => reports.join('\n')).toContain('Loadable timed out: true')
  answer()
  await app.sees('Call Us')
})
