import type { App } from './startApp'

/** Opens the payment form of a company, like a press on the company in the list. */
export const openVendor = async ({ page }: App, country: 'MX' | 'US', vendorId: string) => {
  await page.evaluate(([state, path]) => history.pushState(state, '', path), [
    { country },
    `/wallet/pay-bills/vendor/${vendorId}`,
  ] as const)
  await page.getByRole('button', { name: 'Submit' }).waitFor()
}
