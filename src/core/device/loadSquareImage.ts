import smartcrop from 'smartcrop'
import type { AppEvents } from '../services/AppEvent'
import { fileOf, loadImage, pictureFrom } from './loadCompressedImage'

/** In px. */
const side = 256

/** Cuts out the most important part of a photo, such as the face. Returns a small square JPEG as a `data:` URL. */
export const loadSquareImage = (source: Blob, events: AppEvents) =>
  pictureFrom(async () => {
    const image = await loadImage(source)
    const { topCrop } = await smartcrop.crop(image, { width: side, height: side, minScale: 1 })
    const canvas = document.createElement('canvas')
    canvas.width = side
    canvas.height = side
    const context = canvas.getContext('2d')
    if (!context) throw new Error('The browser draws no pictures.')
    context.fillStyle = '#fff'
    context.fillRect(0, 0, side, side)
    context.drawImage(image, topCrop.x, topCrop.y, topCrop.width, topCrop.height, 0, 0, side, side)
    return fileOf(canvas, 'image/jpeg')
  }, events)
