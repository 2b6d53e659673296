import type { App } from './startApp'

/** Opens the form of a payment, as a row of the company's list does. */
export const openVendor = async ({ page }: App, country: 'MX' | 'US', vendorId: string) => {
  await page.evaluate(([state, path]) => history.pushState(state, '', path), [
    { country },
    `/wallet/pay-bills/vendor/${vendorId}`,
  ] as const)
  await page.getByRole('button', { name: 'Submit' }).waitFor()
}
