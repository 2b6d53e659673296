import type { App } from '../startApp'
import { fillAmount, stepsOf, testRefusals, wallet } from './testRefusals'

const openAmount = (path: string) => async (app: App) => {
  await app.goTo(path)
  await fillAmount(app)
}

testRefusals(
  {
    name: 'wallet.subaccount.transfer',
    locale: 'fr-FR',
    steps: stepsOf(
      openAmount('/wallet/subaccount/transfer'),
      wallet('subaccount/transfer', 'subaccount/transfer'),
    ),
  },
  {
    name: 'wallet.convert',
    locale: 'en-US',
    steps: stepsOf(openAmount('/wallet/convert/currency/USD/flip/0'), wallet('convert', 'convert')),
  },
)
