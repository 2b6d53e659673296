import { expect, test } from 'vitest'
import { editions } from '../editions/editions'
import type { StoredTransaction } from '../host/records/Transactions'
import { pagesList } from '../src/app/pages'
import type { AppController } from '../src/app/startup/AppController'
import { transactionRoute } from '../src/features/accounts/transactions/transactionRoute'
import type { PageDefinition } from '../src/ui/pages/PageDefinition'
import type { Route } from '../src/ui/pages/Route'
import { expressRouteReverse } from '../src/ui/pages/routes'
import { faultsOf } from './faultsOf'
import { type App, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

interface OwnRecords {
  readonly accounts: readonly { readonly accountID: number }[]
  readonly banks: readonly { readonly id: number }[]
  readonly payCards: readonly { readonly id: number }[]
  readonly transactions: readonly StoredTransaction[]
}

/** The page's path with all its parameters. Null if the user has no record for this page. */
const pathOf = (
  { example, route = '/' }: PageDefinition,
  { accounts, banks, payCards, transactions }: OwnRecords,
) => {
  const fill = (transID?: number) => {
    const path = expressRouteReverse(route, {
      accountID: accounts[0]?.accountID,
      bankID: banks[0]?.id,
      payCardID: payCards[0]?.id,
      ...example,
      transID,
    } as object)
    if (path.includes('/:')) throw new Error(`${path} can't be looked at: its page needs an example.`)
    return path
  }
  if (!route.includes('/:transID/')) return fill()
  const paths = transactions.map(({ transID }) => fill(transID))
  const own = transactions.map(transactionRoute)
  // Some pages, such as the one for rejecting a request, lie beside the transaction's own page.
  const folderOf = (path?: string | null) => path?.slice(0, path.lastIndexOf('/'))
  return (
    paths.find((path, index) => path === own[index]) ??
    paths.find((path, index) => folderOf(path) === folderOf(own[index])) ??
    null
  )
}

type Person = 'visitor' | 'user' | 'locked user'

/** The person to whom a page was shown, in any edition. */
const shownTo = new Map<PageDefinition, Person>()

/** The pages that visitors may see, with "/*" for all pages below a path. Every other page must redirect visitors. */
const openToVisitors: readonly (Route | `${string}/*`)[] = [
  '/help',
  '/help/browse-faqs',
  '/help/contact-us',
  '/help/howto-videos',
  '/identification',
  '/legal/*',
  '/onboarding/*',
  '/splash',
  '/user/:userId/phone/:phoneNum/reset-password-phone',
  '/user/:userId/reset-password/token/:token',
  '/user/forgot-password',
  '/user/forgot-password-phone',
  '/user/settings/mobile-number/verify/success',
  '/user/settings/mobile-number/verify/success/already-verified',
  '/user/sign-in',
  '/user/sign-up/*',
  '/verify-email-address/*',
]

const isOpenToVisitors = ({ route }: PageDefinition) =>
  openToVisitors.some((open) => (open.endsWith('*') ? route?.startsWith(open.slice(0, -1)) : route === open))

/** Opens the pages, and checks those that this person may see. */
const visit = async (app: App, person: Person, pages: readonly (readonly [PageDefinition, string])[]) => {
  const faults: string[] = []
  for (const [page, path] of pages) {
    await app.goTo(path)
    if (app.path() !== path) continue
    shownTo.set(page, person)
    if (person === 'visitor' && !isOpenToVisitors(page)) faults.push(`${path} is open to visitors`)
    for (const fault of await faultsOf(app)) faults.push(`${path} ${fault}`)
  }
  return faults
}

/** Locks the wallet, like a phone that is unlocked by fingerprint and has been idle. */
const lock = ({ page }: App) =>
  page.evaluate(() => {
    const { controller } = globalThis as unknown as { controller: AppController }
    controller.events$.next({ name: 'user.security.toggle.biometric', data: { shouldToggleOn: true } })
    controller.events$.next({ name: 'user.pin.lock.activate' })
  })

/** Each edition is visited in a different language. */
const locales = ['es-MX', 'fil-PH', 'fr-CA', 'es-US', 'en-GB', 'fr-FR', 'en-US']
const visits = editions.map(({ name }, index) => ({ edition: name, locale: locales[index % locales.length] }))

test.each(visits)(
  'every page of $edition is complete, fits a narrow phone and is accessible',
  async ({ edition, locale }) => {
    await control('every-kind', { edition: `${edition}.localhost` })
    const records = (await control('records', { edition: `${edition}.localhost` })) as OwnRecords
    const pages = pagesList.flatMap((page) => {
      const path = page.importMain ? pathOf(page, records) : null
      return path ? [[page, path] as const] : []
    })
    // The first edition shows which person may see a page. In the others, one person for each page is enough.
    const pagesOf = (person: Person) =>
      edition === visits[0]?.edition
        ? pages
        : pages.filter(([page]) => (shownTo.get(page) ?? person) === person)
    const common = { edition, locale, viewport: { width: 360, height: 740 } }
    const [visitor, user] = await Promise.all([
      startApp({ ...common, path: '/user/sign-in' }),
      startApp({ ...common, user: 'ana' }),
    ])
    // On a first visit, Casevault would open the onboarding.
    await visitor.page.evaluate(() => localStorage.setItem('splash.skip', 'true'))
    const found = await Promise.all([
      visit(visitor, 'visitor', pagesOf('visitor')),
      visit(user, 'user', pagesOf('user')),
    ])
    const rest = pages.filter(([page]) => (shownTo.get(page) ?? 'locked user') === 'locked user')
    await lock(user)
    found.push(await visit(user, 'locked user', rest))
    expect([...new Set(found.flat())].join('\n')).toBe('')
  },
)

test('at least one edition has shown each page', () => {
  // Some steps redirect to an earlier one, so a page also counts as seen if another page with the same content was.
  const isSeen = ({ importMain }: PageDefinition) =>
    [...shownTo.keys()].some((page) => page.importMain === importMain)
  expect(pagesList.filter((page) => page.importMain && !isSeen(page)).map(({ route }) => route)).toEqual([])
})
