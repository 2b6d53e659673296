import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { editions } from '../editions/editions.ts'
import { contentPolicyFor } from './contentPolicy.ts'
import { fillPage, pageConfigOf } from './editionPage.ts'

/**
 * Writes one ready page for each edition beside the shared assets: `dist/editions/NAME/index.html`. Any web server can
 * answer every route with it. API_URL names the API host, with `{edition}` for the edition's name.
 */
const dist = new URL('../dist/', import.meta.url)
const template = readFileSync(new URL('index.html', dist), 'utf8')

for (const edition of editions) {
  const apiUrl = (process.env.API_URL ?? `https://${edition.metadata.appSettings.WEBSITE_URL}`).replace(
    '{edition}',
    edition.name,
  )
  const html = fillPage(template, edition, pageConfigOf(edition, { apiUrl, env: 'production' }))
  const folder = new URL(`editions/${edition.name}/`, dist)
  mkdirSync(folder, { recursive: true })
  writeFileSync(new URL('index.html', folder), html)
  // The web server sends this as the page's header "content-security-policy".
  writeFileSync(
    new URL('content-security-policy.txt', folder),
    `${contentPolicyFor(html, new URL(apiUrl).host)}\n`,
  )
}
