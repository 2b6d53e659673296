import { readFile } from 'node:fs/promises'
import { html } from 'hono/html'
import { contentPolicyFor } from '../../scripts/contentPolicy.ts'
import type { Host, HostApp } from '../Host.ts'
import { editionOf } from '../pages/editionOf.ts'
import { answerCall } from '../transport/answerCall.ts'
import { plaidBankOf } from './plaidBanks.ts'

/** The stand-in of the script that Plaid serves. */
export const plaidScript = '/plaid/link.js'

/** Plaid's script, and the pages on which a bank lets its customers sign in. */
export const servePlaid = (app: HostApp, host: Host) => {
  app.get('/plaid/:file{(link|bank)\\.js}', (context) => {
    const file = context.req.param('file')
    const call = { isChange: false, needsCsrfToken: false, opensSession: false, input: '' }
    return answerCall(host, context, { ...call, name: `GET /plaid/${file}` }, async () => ({
      status: 200,
      headers: [['content-type', 'text/javascript; charset=utf-8']],
      body: await readFile(new URL(`./static/${file}`, import.meta.url), 'utf8'),
      isFinal: true,
    }))
  })

  app.get('/plaid/banks/:bankID', (context) => {
    const bank = plaidBankOf(context.req.param('bankID'))
    if (!bank) return context.notFound()
    const hostName = context.req.header('host') ?? ''
    const page = String(bankPage(bank, editionOf(hostName).metadata.appDisplayName))
    return context.html(page, 200, { 'content-security-policy': contentPolicyFor(page, hostName) })
  })
}

const bankPage = ({ id, name }: { readonly id: string; readonly name: string }, app: string) =>
  html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <title>${name}</title>
    <link rel="stylesheet" href="/control/pages.css">
    <script src="/plaid/bank.js" defer></script>
  </head>
  <body>
    <h1>${name}</h1>
    <p>${app} would like to know your account. This bank is invented: it asks for no password.</p>
    <ul>
      <li><button type="button" data-state="${id}">Sign in and share</button></li>
      <li><button type="button" data-state="cancelled">Cancel</button></li>
    </ul>
  </body>
</html>`
