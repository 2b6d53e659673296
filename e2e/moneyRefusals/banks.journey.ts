import type { App } from '../startApp'
import { fillAmount, pressNextAndAgree, stepsOf, testRefusals, wallet } from './testRefusals'

const chooseBank = (flow: string) => async (app: App) => {
  await app.goTo(`/wallet/${flow}/currency/USD/general`)
  await fillAmount(app)
  await app.page.getByRole('radio').first().check({ force: true })
}

testRefusals(
  {
    name: 'wallet.deposit',
    locale: 'fil-PH',
    steps: stepsOf(chooseBank('deposit'), wallet('deposit', 'deposit'), pressNextAndAgree),
  },
  {
    name: 'wallet.withdraw',
    locale: 'es-US',
    steps: stepsOf(chooseBank('withdraw'), wallet('withdraw', 'withdraw'), pressNextAndAgree),
  },
)
