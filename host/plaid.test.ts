import { expect, test } from 'vitest'
import { refusalOf, startTestHost } from './startTestHost.ts'

const { signedIn } = startTestHost()

test("Plaid's token for a bank account works once, and only for the user who requested it", async () => {
  const [ana, luis] = [await signedIn(), await signedIn('luis@example.com')]
  const { token } = (await ana.run('BankLinkPlaidInit')) as { token: string }
  const accountID = 'first-prairie'
  const shared = await ana.send('POST', '/plaid/accounts', { body: { token, accountID } })
  const confirm = { accountID, token: shared.body.token }

  expect(refusalOf(await luis.run('BankLinkPlaidConfirm', confirm))).toBe('invalidToken')
  expect(refusalOf(await ana.run('BankLinkPlaidConfirm', { ...confirm, token }))).toBe('invalidToken')
  expect(await ana.run('BankLinkPlaidConfirm', confirm)).toMatchObject({ bank: { accountStatus: 1 } })
  expect(refusalOf(await ana.run('BankLinkPlaidConfirm', confirm))).toBe('invalidToken')
})
