import type { AppEvents } from '../services/AppEvent'
import SquareWorker from './cutSquare?worker&inline'
import { drawInWorker } from './drawInWorker'

/**
 * Cuts out the most important part of a photo, such as the face. Returns a small square JPEG as a `data:` URL. If the
 * file is no readable picture, the user sees an error and the result is null.
 */
export const loadSquareImage = (photo: Blob, events: AppEvents) =>
  drawInWorker<string>(SquareWorker, photo, events)
