import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { getRequestListener } from '@hono/node-server'
import { Hono } from 'hono'
import { compress } from 'hono/compress'
import { routePath } from 'hono/route'
import { allCalls } from './calls/allCalls.ts'
import { serveIdentityPages } from './cards/serveIdentityPages.ts'
import { serveControl } from './control/serveControl.ts'
import { Trouble } from './control/Trouble.ts'
import type { Host, HostApp } from './Host.ts'
import { serveMaps } from './maps/serveMaps.ts'
import { Outbox } from './outbox/Outbox.ts'
import { builtPages } from './pages/builtPages.ts'
import { serveHelpVideos } from './pages/serveHelpVideos.ts'
import { servePages } from './pages/servePages.ts'
import { servePlaid } from './plaid/servePlaid.ts'
import { seedRecords } from './seed/seedRecords.ts'
import { serveShell } from './shell/serveShell.ts'
import { addGraphqlCalls } from './transport/graphqlCalls.ts'
import { LiveEvents } from './transport/LiveEvents.ts'
import { logFailure } from './transport/logFailure.ts'
import { addRestCalls } from './transport/restCalls.ts'
import { Sessions } from './transport/Sessions.ts'
import { StoredAnswers } from './transport/StoredAnswers.ts'
import { addSockets } from './transport/sockets.ts'

/** Starts the whole host. Port 0 means any free port. */
export async function createHost({ isLive = false, pages = builtPages, port = 0 } = {}) {
  const outbox = new Outbox()
  const host: Host = {
    records: seedRecords(outbox),
    sessions: new Sessions(),
    live: new LiveEvents(),
    outbox,
    answers: new StoredAnswers(),
    trouble: new Trouble(),
  }
  const app: HostApp = new Hono()
  const answer = getRequestListener(app.fetch)
  // In ms. Node's default is 5 s. On a busy machine it could close a connection just when a client sends a call through
  // it.
  const server = createServer({ keepAliveTimeout: 60_000 }, (request, response) => {
    if (livePages) livePages.middlewares(request, response, () => void answer(request, response))
    else void answer(request, response)
  })
  // Vite is needed only for live reload.
  const livePages = isLive ? await (await import('./pages/livePages.ts')).livePages(server) : null
  const sockets = addSockets(server, host)

  app.onError((error, context) => {
    logFailure(`${context.req.method} ${routePath(context, -1)}`, error)
    // Not 500, because the client would repeat the call.
    return context.json({ message: 'The request could not be read.' }, 400)
  })
  app.use(compress())
  serveControl(app, host, sockets.cut)
  addGraphqlCalls(app, host, allCalls)
  addRestCalls(app, host, allCalls)
  app.all('/server/*', (context) => context.json({ message: 'There is no such call.' }, 404))
  serveShell(app)
  servePlaid(app, host)
  serveMaps(app, host)
  serveIdentityPages(app, host)
  serveHelpVideos(app)
  servePages(app, host, livePages ?? pages)

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject)
    server.listen(port, resolve)
  })
  return {
    host,
    port: (server.address() as AddressInfo).port,
    close: async () => {
      sockets.cut()
      server.closeAllConnections()
      await new Promise((resolve) => server.close(resolve))
      await livePages?.close()
    },
  }
}
