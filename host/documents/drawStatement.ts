import { once } from 'node:events'
import { Worker } from 'node:worker_threads'
import type { statementPdf } from './statementPdf.tsx'

/**
 * Draws the statement in its own thread. A whole year takes a second or two, and the host must answer other calls
 * meanwhile.
 */
export const drawStatement = async (...input: Parameters<typeof statementPdf>): Promise<Uint8Array> => {
  const worker = new Worker(new URL('./statementThread.js', import.meta.url), { workerData: input })
  const [file] = await once(worker, 'message')
  return file
}
