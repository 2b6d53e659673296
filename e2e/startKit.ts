import type { Page } from 'playwright-core'
import { build, preview } from 'vite'

/** Builds and serves the page with every shared control, which needs no host. */
export const startKit = async () => {
  const outDir = 'node_modules/.kit'
  await build({ logLevel: 'error', build: { outDir, rolldownOptions: { input: 'kit.html' } } })
  const server = await preview({ logLevel: 'error', build: { outDir }, preview: { port: 0 } })
  return { url: `${server.resolvedUrls?.local[0]}kit.html`, stop: () => server.close() }
}

/** The page loads its texts in two parts. The second one moves the fields. */
export const hasAllTexts = (page: Page) =>
  page.waitForFunction(() => {
    const labels = [...document.querySelectorAll<HTMLElement>('main label')]
    return labels.length > 0 && labels.every((label) => label.textContent.trim() !== '')
  })
