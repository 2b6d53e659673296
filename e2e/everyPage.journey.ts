import { expect, test } from 'vitest'
import { pagesList } from '../src/app/pages'
import { faultsOf } from './faultsOf'
import { type App, startTestApps } from './startApp'

const { startApp } = startTestApps()

/** Every address that needs no id of its own. */
const paths = pagesList.flatMap(({ route }) => (route && !route.includes('/:') ? [route] : []))

/** Visits the pages that this person may see. */
const visit = async (app: App) => {
  const faults: string[] = []
  for (const path of paths) {
    await app.goTo(path)
    if (app.path() !== path) continue
    for (const fault of await faultsOf(app)) faults.push(`${path} ${fault}`)
  }
  return faults
}

test.each([
  { edition: 'tolvana', locale: 'es-MX' },
  { edition: 'obrin', locale: 'fil-PH' },
  { edition: 'tarnel', locale: 'fr-CA' },
  { edition: 'quarrin', locale: 'es-US' },
  { edition: 'lumacraft', locale: 'en-GB' },
  { edition: 'orvel', locale: 'fr-FR' },
  { edition: 'casevault', locale: 'en-US' },
])('every page of $edition in $locale is finished and can be used by everyone', async (options) => {
  const apps = await Promise.all([
    startApp({ ...options, path: '/user/sign-in' }),
    startApp({ ...options, user: 'ana' }),
  ])
  // Casevault leads whoever has never been here to the onboarding.
  await apps[0].page.evaluate(() => localStorage.setItem('splash.skip', 'true'))
  const faults = (await Promise.all(apps.map(visit))).flat()
  expect([...new Set(faults)].join('\n')).toBe('')
})
