import type { AppEvents } from '../services/AppEvent'
import { remoteLog } from '../services/remoteLog'

/**
 * Sends a photo to a new worker and returns its answer. On the page itself, drawing a large photo would stop everything
 * for seconds. If the photo is no readable picture, the user sees an error and the result is null.
 *
 * Import the worker with `?worker&inline`. It is then part of the page's script, and starts without a network.
 */
export const drawInWorker = async <Answer>(
  PictureWorker: new () => Worker,
  message: unknown,
  events: AppEvents,
) => {
  const worker = new PictureWorker()
  try {
    return await new Promise<Answer>((resolve, reject) => {
      worker.onmessage = ({ data }: MessageEvent<Answer>) => resolve(data)
      worker.onerror = (event) => {
        event.preventDefault()
        reject(new Error(event.message))
      }
      worker.postMessage(message)
    })
  } catch (error) {
    remoteLog.queue('info', { type: 'image.corrupt.error', errorData: String(error) })
    events.next({ name: 'user.picture.error', data: { failureMsg: 'global.Image_Corrupt_Error' } })
    return null
  } finally {
    worker.terminate()
  }
}
