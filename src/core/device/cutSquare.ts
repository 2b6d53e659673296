import smartcrop from 'smartcrop'
import { answerWith, dataUrlOf } from './answerWith'

/** In px. */
const side = 256

const canvasFactory = (width: number, height: number) => new OffscreenCanvas(width, height)
const cropping = { width: side, height: side, minScale: 1, canvasFactory }

answerWith(async (photo: Blob) => {
  const image = await createImageBitmap(photo)
  const scale = side / Math.min(image.width, image.height)
  const canvas = canvasFactory(Math.round(image.width * scale), Math.round(image.height * scale))
  const context = canvas.getContext('2d')
  if (!context) throw new Error('The browser draws no pictures.')
  context.fillStyle = '#fff'
  context.fillRect(0, 0, canvas.width, canvas.height)
  context.drawImage(image, 0, 0, canvas.width, canvas.height)
  const { topCrop } = await smartcrop.crop(canvas, cropping)
  const square = context.getImageData(topCrop.x, topCrop.y, side, side)
  canvas.width = side
  canvas.height = side
  context.putImageData(square, 0, 0)
  return dataUrlOf(await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 }))
})
