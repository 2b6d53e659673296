import { expect, test } from 'vitest'
import { maximalPictureBytes } from '../contract/inputLimits'
import type { Phone } from '../host/shell/phone/Phone'
import { onPhone } from './onPhone'
import { type App, startTestApps } from './startApp'

const { startApp } = startTestApps()

/** Submits the picture. Returns its type and size, and the colours of its upper and lower left corner. */
const submit = async (app: App) => {
  const request = app.page.waitForRequest((one) => Boolean(one.postData()?.includes('data:image/')))
  await app.press('Submit')
  await app.sees('Signature Uploaded.')
  return app.page.evaluate(
    async (url: string) => {
      const file = await (await fetch(url)).blob()
      const image = await createImageBitmap(file)
      const { height, width } = image
      const context = new OffscreenCanvas(width, height).getContext('2d')
      context?.drawImage(image, 0, 0)
      const colourAt = (y: number) => [...(context?.getImageData(5, y, 1, 1).data ?? [])]
      return {
        type: file.type,
        bytes: file.size,
        width,
        height,
        top: colourAt(5),
        bottom: colourAt(height - 5),
      }
    },
    (await request).postDataJSON().variables.image,
  )
}

const holds = [
  (phone: Phone) => phone.change({ orientation: '1' }),
  (phone: Phone) => phone.change({ orientation: '3' }),
  (phone: Phone) => phone.change({ orientation: '6' }),
  (phone: Phone) => phone.change({ orientation: '8' }),
]

test('a photo is sent upright, however the phone was held', async () => {
  const app = await startApp({ path: '/?shell=ios' })
  await app.press('Sign In')
  await app.signIn('ana@example.com')
  await app.sees('Recent Transactions')
  for (const hold of holds) {
    await app.goTo('#/identification')
    await app.press(app.page.getByRole('link', { name: 'Signature' }))
    await onPhone(app, hold)
    await app.press('Upload Signature Photo')
    await app.press('Take Photo')
    await app.page.getByRole('button', { name: 'Turn the picture' }).waitFor()
    const { bottom, height, top, width } = await submit(app)
    expect([width, height]).toEqual([1536, 2048])
    // The wall behind the person is blue, and the table in front is yellow.
    expect(top[2]).toBeGreaterThan(top[0] ?? 255)
    expect(bottom[0]).toBeGreaterThan(bottom[2] ?? 255)
  }
})

test('a large picture is made smaller beside the page, without a network, and stays transparent', async () => {
  const app = await startApp({ user: 'ana', path: '/identification/signature/upload' })
  const { page } = app
  const [data = ''] = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 900, height: 1000 })
    const context = canvas.getContext('2d')
    // Noise can't be compressed.
    const noise = new ImageData(900, 900)
    for (let index = 0; index < noise.data.length; index++) noise.data[index] = Math.random() * 256
    context?.putImageData(noise, 0, 100)
    return canvas.toDataURL().split(',').slice(1)
  })
  const buffer = Buffer.from(data, 'base64')
  expect(buffer.length).toBeGreaterThan(maximalPictureBytes)

  await page.context().setOffline(true)
  const worker = page.waitForEvent('worker')
  await page.locator('[type=file]').setInputFiles({ name: 'signature.png', mimeType: 'image/png', buffer })
  await worker
  await page.getByRole('button', { name: 'Turn the picture' }).waitFor()
  await page.context().setOffline(false)
  const { bytes, top, type } = await submit(app)
  expect(type).toBe('image/png')
  expect(bytes).toBeLessThanOrEqual(maximalPictureBytes)
  expect(top[3]).toBe(0)
})
