import { testHurries } from './testHurries'

testHurries({
  fill: async (app) => {
    await app.page.getByRole('link', { name: 'Convert' }).click()
    await app.enter('Amount', '10.00')
  },
  form: /^\/wallet\/convert\/currency\/USD\/flip\/0$/,
  confirm: /^\/wallet\/convert\/id\/\d+\/confirm$/,
  receipt: /^\/wallet\/convert\/id\/\d+\/order$/,
  twoBacks: /^\/wallet\/convert\/currency\/USD\/flip\/0$/,
  sides: 1,
  cents: 1000,
})
