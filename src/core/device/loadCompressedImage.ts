import type { AppEvents } from '../services/AppEvent'
import type { CompressedPicture, Compression } from './compressPicture'
import CompressWorker from './compressPicture?worker&inline'
import { drawInWorker } from './drawInWorker'

/**
 * Makes a photo upright and small enough to upload. If the file is no readable picture, the user sees an error and the
 * result is null.
 */
export const loadCompressedImage = (
  photo: Blob,
  events: AppEvents,
  options: Omit<Compression, 'photo'> = {},
) => drawInWorker<CompressedPicture>(CompressWorker, { ...options, photo } satisfies Compression, events)
