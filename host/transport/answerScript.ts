import { readFile } from 'node:fs/promises'
import type { Host, HostContext } from '../Host.ts'
import { answerCall } from './answerCall.ts'

/** Serves a script in place of another service. /control can order effects for it as for a call. */
export const answerScript = (host: Host, context: HostContext, file: URL) => {
  const call = { isChange: false, needsCsrfToken: false, opensSession: false, input: '' }
  return answerCall(host, context, { ...call, name: `GET ${context.req.path}` }, async () => ({
    status: 200,
    headers: [['content-type', 'text/javascript; charset=utf-8']],
    body: await readFile(file, 'utf8'),
    isFinal: true,
  }))
}
