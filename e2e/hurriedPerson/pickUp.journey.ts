import { fillCounter } from '../fillCounter'
import { testHurries } from './testHurries'

testHurries({
  user: 'carmen',
  fill: (app) => fillCounter(app, '/wallet/withdraw/currency/MXN'),
  next: 'Submit',
  form: /^\/wallet\/withdraw\/currency\/MXN\/general$/,
  confirm: /^\/wallet\/withdraw\/id\/\d+\/confirm$/,
  receipt: /^\/wallet\/withdraw\/id\/\d+\/order$/,
  twoBacks: /^\/wallet\/withdraw\/currency\/MXN\/general$/,
  sides: 1,
  cents: 285_00,
})
