import type { App } from './startApp'

/** Chooses a picture of one colour. By default it is large enough for an ID document. */
export const photograph = async ({ page }: App, colour: string, width = 2048, field = 'input[type=file]') => {
  const data = await page.evaluate(
    ([fill, side]) => {
      const canvas = Object.assign(document.createElement('canvas'), { width: side, height: 1536 })
      const context = canvas.getContext('2d')
      if (context) context.fillStyle = fill
      context?.fillRect(0, 0, side, 1536)
      return canvas.toDataURL('image/jpeg')
    },
    [colour, width] as const,
  )
  const buffer = Buffer.from(data.split(',')[1] ?? '', 'base64')
  await page.locator(field).setInputFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer })
}
