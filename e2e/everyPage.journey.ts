import { expect, test } from 'vitest'
import type { StoredTransaction } from '../host/records/Transactions'
import { transactionRoute } from '../src/accounts/transactions/transactionRoute'
import { pagesList } from '../src/app/pages'
import type { AppController } from '../src/app/startup/AppController'
import type { PageDefinition } from '../src/ui/pages/PageDefinition'
import { expressRouteReverse } from '../src/ui/pages/routes'
import { faultsOf } from './faultsOf'
import { type App, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

interface OwnRecords {
  readonly accounts: readonly { readonly accountID: number }[]
  readonly transactions: readonly StoredTransaction[]
}

/** The page's address with everything that it needs; null when the user has no such record. */
const pathOf = ({ example, route = '/' }: PageDefinition, { accounts, transactions }: OwnRecords) => {
  const fill = (transID?: number) =>
    expressRouteReverse(route, { ...example, accountID: accounts[0]?.accountID, transID } as object)
  if (!route.includes('/:transID/')) return fill()
  const transaction = transactions.find((one) => transactionRoute(one) === fill(one.transID))
  return transaction ? transactionRoute(transaction) : null
}

const seen = new Set<PageDefinition>()

/** Visits the pages that this person may see. */
const visit = async (app: App, pages: readonly (readonly [PageDefinition, string])[]) => {
  const faults: string[] = []
  for (const [page, path] of pages) {
    await app.goTo(path)
    if (app.path() !== path) continue
    seen.add(page)
    for (const fault of await faultsOf(app)) faults.push(`${path} ${fault}`)
  }
  return faults
}

/** As a phone does when its user has put it aside. */
const lock = ({ page }: App) =>
  page.evaluate(() => {
    const { controller } = globalThis as unknown as { controller: AppController }
    controller.events$.next({ name: 'user.pin.lock.activate' })
  })

const editions = [
  { edition: 'tolvana', locale: 'es-MX' },
  { edition: 'obrin', locale: 'fil-PH' },
  { edition: 'tarnel', locale: 'fr-CA' },
  { edition: 'quarrin', locale: 'es-US' },
  { edition: 'lumacraft', locale: 'en-GB' },
  { edition: 'orvel', locale: 'fr-FR' },
  { edition: 'casevault', locale: 'en-US' },
]

test('every page of every edition is finished, fits a narrow phone and can be used by everyone', async () => {
  const look = async ({ edition, locale }: (typeof editions)[number]) => {
    const records = (await control('records', { edition: `${edition}.localhost` })) as OwnRecords
    const pages = pagesList.flatMap((page) => {
      const path = page.importMain ? pathOf(page, records) : null
      return path ? [[page, path] as const] : []
    })
    const common = { edition, locale, viewport: { width: 360, height: 740 } }
    const apps = await Promise.all([
      startApp({ ...common, path: '/user/sign-in' }),
      startApp({ ...common, user: 'ana' }),
    ])
    // Casevault leads whoever has never been here to the onboarding.
    await apps[0].page.evaluate(() => localStorage.setItem('splash.skip', 'true'))
    const found = await Promise.all(apps.map((app) => visit(app, pages)))
    await lock(apps[1])
    found.push(
      await visit(
        apps[1],
        pages.filter(([page]) => !seen.has(page)),
      ),
    )
    return [...new Set(found.flat())].map((fault) => `${edition} ${fault}`)
  }
  const faults: string[] = []
  const waiting = [...editions]
  const lookOn = async () => {
    for (let next = waiting.shift(); next; next = waiting.shift()) faults.push(...(await look(next)))
  }
  // Three editions at once keep a common machine busy.
  await Promise.all([lookOn(), lookOn(), lookOn()])
  expect(faults.join('\n')).toBe('')
  // A step that needs what an earlier one asked for leads back to it.
  const isSeen = ({ importMain }: PageDefinition) => [...seen].some((page) => page.importMain === importMain)
  expect(pagesList.filter((page) => page.importMain && !isSeen(page)).map(({ route }) => route)).toEqual([])
})
