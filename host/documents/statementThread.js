// A new thread can't load TypeScript yet, so this file is plain JavaScript.
import { parentPort, workerData } from 'node:worker_threads'
import { register } from 'tsx/esm/api'

register()
const { statementPdf } = await import('./statementPdf.tsx')
parentPort?.postMessage(await statementPdf(...workerData))
