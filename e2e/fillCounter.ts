import type { App } from './startApp'

/** Opens a cash withdrawal or deposit by its path, fills it in and chooses a counter in Oaxaca. */
export const fillCounter = async (
  app: App,
  path: string,
  { amount = '250.00', place = 'Caja Monte Claro' } = {},
) => {
  const { page } = app
  await page.context().grantPermissions(['geolocation'])
  await page.context().setGeolocation({ latitude: 17.0654, longitude: -96.7237 })
  await app.goTo(path)
  await app.enter(page.locator('[name=amount]'), amount)
  await page.getByRole('radio', { name: /InpaMex|BTS/ }).check({ force: true })
  await page.locator('#next').click()
  await page.getByRole('option', { name: place }).first().click()
}
