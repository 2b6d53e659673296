import { home, testHurries } from './testHurries'

testHurries({
  fill: async (app) => {
    await app.page.getByRole('link', { name: 'Request Money' }).click()
    await app.enter('To', 'luis@example.com')
    await app.press('Next')
    await app.enter('Amount', '10.00')
  },
  form: /^\/wallet\/request-money\/user/,
  confirm: /^\/wallet\/request-money\/id\/\d+\/confirm$/,
  /** On this page the request waits for the payer. */
  receipt: /^\/wallet\/request-money\/id\/\d+\/pending$/,
  twoBacks: home,
  sides: 1,
  cents: 0,
})
