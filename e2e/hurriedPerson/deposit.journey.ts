import { fillCash } from '../fillCash'
import { home, testHurries } from './testHurries'

testHurries({
  fill: (app) => fillCash(app, 'Deposit money from linked account'),
  agrees: true,
  form: /^\/wallet\/deposit\/currency\/USD\/general$/,
  confirm: /^\/wallet\/deposit\/id\/\d+\/confirm$/,
  receipt: /^\/wallet\/deposit\/id\/\d+\/order$/,
  twoBacks: home,
  sides: 1,
  cents: -1000,
})
