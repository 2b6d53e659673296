import { once } from 'node:events'
import { type AddressInfo, connect, createServer, type Socket } from 'node:net'
import { setTimeout as wait } from 'node:timers/promises'

/**
 * Passes everything between a browser and the host. When the browser first requests one of the scripts, all connections
 * fail for three seconds. `waitsFor` holds the scripts that were not requested yet.
 */
export const startRelay = async (hostPort: number, scripts: readonly string[] = []) => {
  const waitsFor = new Set(scripts)
  const sockets = new Set<Socket>()
  let isCut = false
  const cut = async () => {
    isCut = true
    for (const socket of sockets) socket.resetAndDestroy()
    await wait(3000)
    isCut = false
  }
  const server = createServer((browser) => {
    if (isCut) return browser.resetAndDestroy()
    const host = connect(hostPort, 'localhost')
    for (const [socket, other] of [
      [browser, host],
      [host, browser],
    ] as const) {
      sockets.add(socket)
      socket.on('error', () => {})
      socket.on('close', () => {
        sockets.delete(socket)
        other.destroy()
      })
    }
    browser.on('data', (data) => {
      const script = [...waitsFor].find((name) => data.includes(`GET /assets/${name}`))
      if (script) {
        waitsFor.delete(script)
        cut()
      }
    })
    browser.pipe(host).pipe(browser)
  }).listen(0)
  await once(server, 'listening')
  return { port: (server.address() as AddressInfo).port, stop: () => server.close(), waitsFor }
}
