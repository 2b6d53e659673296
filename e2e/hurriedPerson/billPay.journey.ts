import { openVendor } from '../openVendor'
import { testHurries } from './testHurries'

testHurries({
  fill: async (app) => {
    await openVendor(app, 'US', '0031766')
    await app.page.getByLabel('Price / Amount to pay').fill('10.00')
  },
  next: 'Submit',
  form: /^\/wallet\/pay-bills\/vendor\/0031766$/,
  confirm: /^\/wallet\/pay-bills\/id\/\d+\/confirm$/,
  receipt: /^\/wallet\/pay-bills\/id\/\d+\/order$/,
  twoBacks: /^\/wallet\/pay-bills\/vendor\/0031766$/,
  sides: 1,
  asksFirst: true,
  cents: 1000,
})
