import { once } from 'node:events'
import { Worker } from 'node:worker_threads'
import type { statementPdf } from './statementPdf.tsx'

/** Draws in a thread of its own: a year takes a second or two, in which the host goes on answering everybody else. */
export const drawStatement = async (...input: Parameters<typeof statementPdf>): Promise<Uint8Array> => {
  const worker = new Worker(new URL('./statementThread.js', import.meta.url), { workerData: input })
  const [file] = await once(worker, 'message')
  return file
}
