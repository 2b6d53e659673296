import { readFile } from 'node:fs/promises'
import { expect, test } from 'vitest'
import { CONTINUE_CASH_OUT_DESCRIPTION, TRANS_STATE, TRANS_SUB_TYPE } from '../contract/enumerations'
import type { StoredTransaction } from '../host/records/Transactions'
import { textOfPdf } from '../src/ui/pdf/textOfPdf'
import { faultsOf } from './faultsOf'
import { onPhone } from './onPhone'
import { type App, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

const edition = 'obrin.localhost'
const button = 'Download PDF Receipt'
const call = 'GET /server/user/userInfo'

/** Creates orders of Ana at Western Union's counters. Returns the paths of their receipts. */
const addOrders = async () => {
  await control('every-kind', { edition })
  const { transactions } = (await control('records', { edition })) as {
    transactions: readonly StoredTransaction[]
  }
  const idOf = (isWanted: (transaction: StoredTransaction) => boolean) => transactions.find(isWanted)?.transID
  const deposit = idOf(({ transSubTypeID }) => transSubTypeID === TRANS_SUB_TYPE.WU_OBRIN_DEPOSIT)
  const unpaid = idOf(
    ({ description, transStateID }) =>
      description === CONTINUE_CASH_OUT_DESCRIPTION && transStateID === TRANS_STATE.INITIATED,
  )
  return { deposit: `/wallet/deposit/id/${deposit}/order`, unpaid: `/wallet/withdraw/id/${unpaid}/order` }
}

/** The files that the browser has loaded to create the PDF. */
const piecesForPaper = ({ page }: App) =>
  page.evaluate(() => {
    const names = performance.getEntriesByType('resource').map(({ name }) => name)
    return [...new Set(names)].filter((name) => /react-pdf|receiptDocument|\.woff$/.test(name))
  })

const download = async (app: App) => {
  const [file] = await Promise.all([app.page.waitForEvent('download'), app.press(button)])
  return { name: file.suggestedFilename(), text: textOfPdf(await readFile(await file.path())) }
}

test('the PDF for the counter is created at the first press and reused at the next', async () => {
  const { deposit, unpaid } = await addOrders()
  const app = await startApp({ edition: 'obrin', user: 'ana' })
  await app.sees('Recent Transactions')
  const asked: string[] = []
  const told = { [deposit]: 'Sender', [unpaid]: 'Bayside Garments Corp.' }
  for (const [path, text] of Object.entries(told)) {
    await app.page.goto(app.origin + path)
    await app.page.getByRole('button', { name: button }).waitFor()
    await app.page.waitForLoadState('networkidle')
    app.page.on('request', (request) => asked.push(request.url()))
    expect(await piecesForPaper(app)).toEqual([])

    const file = await download(app)
    expect(await piecesForPaper(app)).toHaveLength(2)
    expect(file.name).toBe(`receipt-${path.match(/\d+/)}.pdf`)
    expect(file.text).toContain(text)
    asked.length = 0
    expect(await download(app)).toEqual(file)
    expect(asked.filter((url) => url.includes('/server/'))).toEqual([])
  }
  expect(await faultsOf(app)).toEqual([])
})

test('the PDF loads the fonts for names in other scripts', async () => {
  const { unpaid } = await addOrders()
  const app = await startApp({ edition: 'obrin', user: 'ana' })
  await app.sees('Recent Transactions')
  await app.page.route('**/server/user/userInfo?**', async (route) => {
    const url = new URL(route.request().url())
    const headers = { ...route.request().headers(), host: url.host }
    // Outside of browsers, subdomains of "localhost" may not work.
    url.hostname = 'localhost'
    const response = await route.fetch({ headers, url: url.href })
    await route.fulfill({ json: { ...(await response.json()), employer: '林 Żak محمد' } })
  })
  await app.page.goto(app.origin + unpaid)
  const fonts: string[] = []
  app.page.on('request', (request) => {
    const [, font] = /(arimo|arabic|noto-sans-sc)-[\w-]+\.woff$/.exec(request.url()) ?? []
    if (font) fonts.push(font)
  })
  expect((await download(app)).text).toContain('Name of Employer/Business')
  expect(fonts.sort()).toEqual(['arabic', 'arimo', 'noto-sans-sc'])
  expect(await faultsOf(app)).toEqual([])
})

test("if the PDF can't be loaded or opened, the user is told why and can try again", async () => {
  const { unpaid } = await addOrders()
  const app = await startApp({ edition: 'obrin', path: '/?shell=android' })
  await app.press('Sign In')
  await app.signIn('ana@example.com')
  await app.press('Enable')
  await app.page.getByRole('dialog').waitFor({ state: 'detached' })
  await onPhone(app, (phone) => phone.change({ fileApp: 'missing' }))
  await app.page.evaluate(`shellControls.openLink('${unpaid}')`)
  await app.page.getByRole('button', { name: button }).waitFor()

  await control('next', { call, effect: 'refuse:serverError' })
  await app.press(button)
  await app.sees('An unexpected server error has occurred, please retry the action.')
  await app.press(button)
  await app.sees('Your device cannot open PDF files.')
  await onPhone(app, (phone) => phone.change({ fileApp: 'installed' }))
  await download(app)
  expect(await onPhone(app, (phone) => phone.done.at(-1))).toMatch(/^File: receipt-\d+\.pdf$/)
})

test('a receipt that was opened during an outage is complete once the connection is back', async () => {
  const { unpaid } = await addOrders()
  const app = await startApp({ edition: 'obrin', user: 'ana' })
  const { clock } = app.page
  await app.sees('Recent Transactions')
  await control('next', { call, effect: 'fail', always: true })
  await control('sockets', { refuse: true })
  await clock.install()
  await app.page.goto(app.origin + unpaid)
  const number = app.page.getByText('ID Number')
  await expect.poll(() => clock.fastForward(8000).then(() => number.isVisible())).toBe(true)
  await control('clear')
  await clock.fastForward(8000)
  await app.sees('Passport')
})
