import { spawn } from 'node:child_process'

/** Starts the stand-in host in its own process. docs/outside-services.md lists the settings. */
export const startHost = async (settings: Readonly<Record<string, string>> = {}) => {
  const process_ = spawn(process.execPath, ['--import', 'tsx', 'host/main.ts'], {
    env: { ...process.env, ...settings, PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  // The system chooses a free port, and the host prints it.
  const port = await new Promise<number>((resolve, reject) => {
    process_.stdout.on('data', (text) => {
      const [, chosen] = /is ready: .*:(\d+)/.exec(text) ?? []
      if (chosen) resolve(Number(chosen))
    })
    process_.once('exit', (code) => reject(new Error(`The host ended with ${code}.`)))
  })

  /** Makes the host play other users and companies. host/README.md lists the commands. */
  const control = async (command: string, fields: object = {}) => {
    const answer = await fetch(`http://localhost:${port}/control/${command}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(fields),
    })
    if (!answer.ok) throw new Error(`/control/${command} answered ${answer.status}: ${await answer.text()}`)
    return answer.json()
  }

  // Vitest ends its workers with a signal.
  process.once('SIGTERM', () => process.exit())
  process.once('exit', () => process_.kill())
  return { port, control, stop: () => process_.kill() }
}

export type TestHost = Awaited<ReturnType<typeof startHost>>
