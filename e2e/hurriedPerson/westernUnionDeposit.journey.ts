import { fillTransfer } from '../fillTransfer'
import { home, testHurries } from './testHurries'

testHurries({
  edition: 'obrin',
  fill: (app) => fillTransfer(app, '2,500.50', '0555010141'),
  agrees: true,
  form: /^\/wallet\/deposit\/currency\/PHP\/general$/,
  confirm: /^\/wallet\/deposit\/id\/\d+\/confirm$/,
  receipt: /^\/wallet\/deposit\/id\/\d+\/order$/,
  twoBacks: home,
  sides: 1,
  cents: -2500_50,
})
