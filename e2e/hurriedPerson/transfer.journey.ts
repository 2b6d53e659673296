import { home, testHurries } from './testHurries'

testHurries({
  fill: async (app) => {
    await app.page.getByRole('link', { name: 'Transfer Money' }).click()
    await app.enter('Amount', '10.00')
  },
  form: /^\/wallet\/subaccount\/transfer$/,
  confirm: /^\/wallet\/subaccount\/transfer\/id\/\d+\/confirm$/,
  receipt: /^\/wallet\/subaccount\/transfer\/id\/\d+\/order$/,
  twoBacks: home,
  sides: 2,
  cents: 1000,
})
