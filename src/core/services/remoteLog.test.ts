import { afterEach, expect, test, vi } from 'vitest'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test('queued records are sent as one batch, without personal data', async () => {
  // The queue may contain records of other tests.
  vi.resetModules()
  const { remoteLog } = await import('./remoteLog')
  vi.useFakeTimers()
  const send = vi.fn(async (_url: string, _options: { readonly body: string }) => new Response())
  vi.stubGlobal('fetch', send)
  remoteLog.queue('info', { type: 'push.error', message: 'No address for ana@example.com' })
  remoteLog.start({ appId: 1, appVersion: '6.0.73', baseUrl: 'https://api.example' })
  remoteLog.queue('error', { type: 'image.load.error', errorData: '/user/7/phone/%2B18185550102' })
  vi.advanceTimersByTime(15_000)

  expect(send).toHaveBeenCalledOnce()
  const [url, { body }] = send.mock.calls[0] ?? ['', { body: '{}' }]
  expect(url).toBe('https://api.example/server/log')
  expect(JSON.parse(body)).toMatchObject({
    appId: 1,
    logs: [
      { level: 'info', data: { type: 'push.error', message: 'No address for ...' } },
      { level: 'error', data: { type: 'image.load.error', errorData: '/user/7/phone/...' } },
    ],
  })
})
