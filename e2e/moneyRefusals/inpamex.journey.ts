import { fillCounter } from '../fillCounter'
import { stepsOf, testRefusals, wallet } from './testRefusals'

testRefusals({
  name: 'wallet.withdraw',
  locale: 'fr-CA',
  steps: stepsOf((app) => fillCounter(app, '/wallet/withdraw/currency/MXN'), wallet('withdraw', 'withdraw')),
})
