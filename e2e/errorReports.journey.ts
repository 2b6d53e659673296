import { expect, test } from 'vitest'
import { startTestApps } from './startApp'

const { startApp } = startTestApps({ SENTRY_DSN: 'https://key@reports.example/7' })

test('an error report contains no personal data', async () => {
  const app = await startApp({ path: '/user/sign-in?token=s3cret&of=ana%40example.com' })
  const reports: string[] = []
  await app.page.route('https://reports.example/**', async (route) => {
    reports.push(route.request().postData() ?? '')
    await route.fulfill({ json: {}, headers: { 'access-control-allow-origin': '*' } })
  })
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
