import { maximalPictureBytes } from '../../../contract/inputLimits'
import type { AppEvents } from '../services/AppEvent'
import { remoteLog } from '../services/remoteLog'
import { fittingSize } from './fittingSize'

interface Options {
  /** Limits the longer side, in px. If missing, the file's size is limited. */
  readonly maxSide?: number
  /** How many quarter turns to the right the user has made. */
  readonly quarterTurns?: number
}

const quality = 0.5

/**
 * Returns a photo as a `data:` URL, upright and small enough to upload. If the file is no readable picture, the user
 * sees an error and the result is empty.
 */
export const loadCompressedImage = (source: Blob, events: AppEvents, options: Options = {}) =>
  pictureFrom(() => compressed(source, options), events)

/** Returns the drawn picture as a `data:` URL. If that fails, the user sees an error and the result is empty. */
export const pictureFrom = async (draw: () => Promise<Blob>, events: AppEvents) => {
  try {
    return await dataUrlOf(await draw())
  } catch (error) {
    remoteLog.queue('info', { type: 'image.corrupt.error', errorData: String(error) })
    events.next({ name: 'user.picture.error', data: { failureMsg: 'global.Image_Corrupt_Error' } })
    return ''
  }
}

const compressed = async (source: Blob, { maxSide, quarterTurns = 0 }: Options) => {
  const image = await loadImage(source)
  // A signature may have a transparent background, so a PNG stays a PNG. Everything else is smaller as a JPEG.
  const type = source.type === 'image/png' ? source.type : 'image/jpeg'
  const canvas = document.createElement('canvas')
  const maxBytes = maxSide ? Number.POSITIVE_INFINITY : maximalPictureBytes
  try {
    let size = fittingSize({ width: image.naturalWidth, height: image.naturalHeight }, maxSide)
    for (;;) {
      const picture = await drawn(canvas, image, size, quarterTurns, type)
      if (picture.size <= maxBytes) return picture
      const side = Math.max(size.width, size.height) * Math.min(0.9, Math.sqrt(maxBytes / picture.size))
      size = fittingSize(size, side)
    }
  } finally {
    // Otherwise phones keep the canvas's memory for long.
    canvas.width = 0
    canvas.height = 0
  }
}

/**
 * Loads a picture. The browser itself turns it upright, as the camera noted in the file. Fails if the file is no
 * picture.
 */
export const loadImage = async (source: Blob) => {
  const image = new Image()
  image.src = URL.createObjectURL(source)
  try {
    await image.decode()
    return image
  } finally {
    URL.revokeObjectURL(image.src)
  }
}

const drawn = (
  canvas: HTMLCanvasElement,
  image: HTMLImageElement,
  { height, width }: ReturnType<typeof fittingSize>,
  quarterTurns: number,
  type: string,
) => {
  const isLying = quarterTurns % 2 === 1
  canvas.width = isLying ? height : width
  canvas.height = isLying ? width : height
  const context = canvas.getContext('2d')
  if (!context) throw new Error('The browser draws no pictures.')
  if (type === 'image/jpeg') {
    context.fillStyle = '#fff'
    context.fillRect(0, 0, canvas.width, canvas.height)
  }
  context.translate(canvas.width / 2, canvas.height / 2)
  context.rotate((quarterTurns * Math.PI) / 2)
  context.drawImage(image, -width / 2, -height / 2, width, height)
  return fileOf(canvas, type, quality)
}

/** If `quality` is missing, the browser chooses one. */
export const fileOf = (canvas: HTMLCanvasElement, type: string, quality?: number) =>
  new Promise<Blob>((resolve, reject) =>
    canvas.toBlob(
      (picture) => (picture ? resolve(picture) : reject(new Error('The picture could not be written.'))),
      type,
      quality,
    ),
  )

const dataUrlOf = (file: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file)
  })
