import { testHurries } from './testHurries'

testHurries({
  fill: async ({ page }) => {
    await page.getByRole('link', { name: 'Convert' }).click()
    await page.getByLabel('Amount').fill('10.00')
  },
  form: /^\/wallet\/convert\/currency\/USD\/flip\/0$/,
  confirm: /^\/wallet\/convert\/id\/\d+\/confirm$/,
  receipt: /^\/wallet\/convert\/id\/\d+\/order$/,
  twoBacks: /^\/wallet\/convert\/currency\/USD\/flip\/0$/,
  sides: 1,
  cents: 1000,
})
