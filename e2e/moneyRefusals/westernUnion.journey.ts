import type { App } from '../startApp'
import { pressNext, pressNextAndAgree, stepsOf, testRefusals } from './testRefusals'

const fields = {
  deposit: { mtcn: '0555010141' },
  withdraw: { receiverName1: 'Marites', receiverName3: 'Reyes' },
}

const fillOrder = (flow: keyof typeof fields, amount: string) => async (app: App) => {
  const { page } = app
  await app.goTo(`/wallet/${flow}/currency/PHP/general`)
  await app.enter(page.locator('[name=amount]'), amount)
  await page.getByRole('radio').first().check({ force: true })
  await pressNext(app)
  for (const [name, value] of Object.entries(fields[flow])) {
    await app.enter(page.locator(`[name=${name}]`), value)
  }
  await page.locator('[name=relationshipToSender]').selectOption('Friend')
}

const stepsWith = (flow: keyof typeof fields, amount: string) =>
  stepsOf(
    fillOrder(flow, amount),
    {
      initiate: `POST /server/obrin-wu2/${flow}`,
      accept: `PUT /server/obrin-wu2/${flow}/accept`,
      cancel: `PUT /server/wallet/${flow}/cancel`,
    },
    pressNextAndAgree,
  )

testRefusals(
  {
    name: 'wallet.deposit',
    edition: 'obrin',
    locale: 'en-PH',
    // Leaves out the cancellation, because the transfer can be received only once.
    steps: stepsWith('deposit', '2,500.50').slice(0, 2),
  },
  {
    name: 'wallet.withdraw',
    edition: 'obrin',
    locale: 'fil-PH',
    steps: stepsWith('withdraw', '10.00'),
  },
)
