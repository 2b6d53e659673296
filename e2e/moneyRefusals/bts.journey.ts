import { fillCounter } from '../fillCounter'
import { type App, home } from '../startApp'
import { stepsOf, testRefusals } from './testRefusals'

/** This address selects BTS if the user has not chosen anything yet. */
const openBts = async (app: App) => {
  await app.goTo(home)
  await fillCounter(app, '/wallet/withdraw/currency/MXN/details/type/207/2')
}

testRefusals({
  name: 'wallet.withdraw',
  locale: 'es-MX',
  steps: stepsOf(openBts, {
    initiate: 'POST /server/bts/salv',
    accept: 'POST /server/bts/sale',
    cancel: 'PUT /server/wallet/withdraw/cancel',
  }),
})
