import { readFile } from 'node:fs/promises'
import type { Host, HostApp } from '../Host.ts'
import { answerCall } from '../transport/answerCall.ts'

/** The stand-in of Google's script for maps. */
export const mapsScript = '/maps/maps.js'

export const serveMaps = (app: HostApp, host: Host) => {
  app.get(mapsScript, (context) => {
    const call = { isChange: false, needsCsrfToken: false, opensSession: false, input: '' }
    return answerCall(host, context, { ...call, name: `GET ${mapsScript}` }, async () => ({
      status: 200,
      headers: [['content-type', 'text/javascript; charset=utf-8']],
      body: await readFile(new URL('./static/maps.js', import.meta.url), 'utf8'),
      isFinal: true,
    }))
  })
}
