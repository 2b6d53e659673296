import type { Host, HostApp } from '../Host.ts'
import { answerScript } from '../transport/answerScript.ts'

/** The stand-in of Google's script for maps. */
export const mapsScript = '/maps/maps.js'

export const serveMaps = (app: HostApp, host: Host) =>
  app.get(mapsScript, (context) => answerScript(host, context, new URL('./static/maps.js', import.meta.url)))
