import { redacted } from './redacted'

/** Small diagnostic records, sent to the API host in batches. */
interface LogRecord {
  readonly level: 'info' | 'error'
  readonly data: { readonly type: string } & Readonly<Record<string, unknown>>
  readonly date: number
}

interface LogOptions {
  readonly appId: number
  readonly appVersion: string
  readonly baseUrl: string
}

let waiting: LogRecord[] = []

export const remoteLog = {
  queue: (level: LogRecord['level'], data: LogRecord['data']) => {
    waiting.push({ level, data: redacted(data), date: Date.now() })
  },

  /** Starts to send the queued records every 5 seconds. A lost batch is not sent again. */
  start: ({ appId, appVersion, baseUrl }: LogOptions) => {
    setInterval(() => {
      if (waiting.length === 0) return
      const logs = waiting.map((record) => ({ ...record, appVersion, isServer: false }))
      waiting = []
      fetch(`${baseUrl}/server/log`, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify({ appId, logs }),
        credentials: 'omit',
      }).catch((error) => console.error(error))
    }, 5000)
  },
}
