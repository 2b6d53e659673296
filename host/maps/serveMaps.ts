import type { Host, HostApp } from '../Host.ts'
import { answerScript } from '../transport/answerScript.ts'

/** The path of the script that stands in for that of Google Maps. */
export const mapsScript = '/maps/maps.js'

export const serveMaps = (app: HostApp, host: Host) =>
  app.get(mapsScript, (context) => answerScript(host, context, new URL('./static/maps.js', import.meta.url)))
