import type { App } from './startApp'

/** A picture of one colour. By default it is large enough for an ID document. */
export const photoOf = async ({ page }: App, colour: string, width = 2048) => {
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
  return { name: 'photo.jpg', mimeType: 'image/jpeg', buffer }
}

export const photograph = async (app: App, colour: string, width?: number, field = 'input[type=file]') =>
  app.page.locator(field).setInputFiles(await photoOf(app, colour, width))
