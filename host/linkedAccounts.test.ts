import { expect, test } from 'vitest'
import { LINKED_ACCOUNT_STATUS } from '../contract/enumerations.ts'
import { addLinkedAccount, changeLinkedAccount, removeLinkedAccount } from './money/linkedAccounts.ts'
import { exampleBank, examplePayCard } from './seed/linkedAccounts.ts'
import { startTestHost } from './startTestHost.ts'

const { parts, signedIn } = startTestHost()

test.each([
  { example: exampleBank, list: 'banks', events: ['BankCreated', 'BankVerified', 'BankRemoved'] },
  {
    example: examplePayCard,
    list: 'payCards',
    events: ['PayCardActivated', 'PayCardActivated', 'PayCardRemoved'],
  },
] as const)(
  '$list are stored without the full number, and each change sends a live event',
  async ({ events, example, list }) => {
    const { userID } = await signedIn('luis@example.com')
    const pushed: string[] = []
    const live = { push: (_: number, name: string) => pushed.push(name) } as never
    const host = { records: parts().records, live }
    const kept = () => host.records.users.get(userID)?.[list]

    const added = addLinkedAccount(host, {
      ...example(userID),
      accountStatus: LINKED_ACCOUNT_STATUS.UNVERIFIED,
      accountNumber: '555014',
    })
    expect(kept()).toEqual([added])
    expect(added.accountNumber).toBe('•••••014')
    const changed = changeLinkedAccount(host, added, LINKED_ACCOUNT_STATUS.LINKED)
    expect(kept()).toEqual([changed])
    removeLinkedAccount(host, changed)
    expect(kept()).toEqual([])
    expect(pushed).toEqual(events)
  },
)
