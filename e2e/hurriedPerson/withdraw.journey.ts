import { fillCash } from '../fillCash'
import { testHurries } from './testHurries'

testHurries({
  fill: (app) => fillCash(app, 'Withdraw money to linked account'),
  agrees: true,
  form: /^\/wallet\/withdraw\/currency\/USD\/general$/,
  confirm: /^\/wallet\/withdraw\/id\/\d+\/confirm$/,
  receipt: /^\/wallet\/withdraw\/id\/\d+\/order$/,
  twoBacks: /^\/wallet\/withdraw\/currency\/USD\/general$/,
  sides: 1,
  cents: 1100,
})
