import { fillCashOut } from '../fillCashOut'
import { testHurries } from './testHurries'

testHurries({
  edition: 'obrin',
  fill: (app) => fillCashOut(app, '1,000.50'),
  agrees: true,
  form: /^\/wallet\/withdraw\/currency\/PHP\/general$/,
  confirm: /^\/wallet\/withdraw\/id\/\d+\/confirm$/,
  receipt: /^\/wallet\/withdraw\/id\/\d+\/order$/,
  twoBacks: /^\/wallet\/withdraw\/currency\/PHP\/general$/,
  sides: 1,
  cents: 1060_50,
})
