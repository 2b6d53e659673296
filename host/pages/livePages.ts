import { readFile } from 'node:fs/promises'
import type { Server } from 'node:http'
import { createServer } from 'vite'
import type { PageSource } from './servePages.ts'

const template = new URL('../../index.html', import.meta.url)

/** The client straight from its sources; it reloads itself over the host's own server. */
export const livePages = async (server: Server) => {
  const vite = await createServer({ appType: 'custom', server: { middlewareMode: true, hmr: { server } } })
  const source: PageSource = {
    folder: 'dist',
    isLive: true,
    template: async (url) => vite.transformIndexHtml(url, await readFile(template, 'utf8')),
  }
  return { ...source, middlewares: vite.middlewares, close: () => vite.close() }
}
