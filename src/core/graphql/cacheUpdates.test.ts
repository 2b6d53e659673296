import { readFileSync } from 'node:fs'
import { buildSchema, executeSync } from 'graphql'
import { expect, test } from 'vitest'
import { UserFields } from '../../../contract/documents/fragments.graphql'
import subscriptions from '../../../contract/documents/subscriptions.graphql'
import { TRANS_STATE } from '../../../contract/enumerations'
import { exampleTransaction } from '../../features/accounts/transactions/exampleTransaction'
import { applyMoneyAnswer, applyUpdate, cacheUpdates, updaterNameOf } from './cacheUpdates'
import { makeCache } from './makeCache'
import { signedOutUser } from './signedOutUser'
import { writeRecord } from './writeRecord'

const schema = buildSchema(readFileSync(new URL('../../../contract/schema.graphql', import.meta.url), 'utf8'))

const pending = exampleTransaction({
  transID: 1,
  accountID: 10,
  userID: 1,
  transStateID: TRANS_STATE.PENDING,
})
const visitor = signedOutUser('US')
const account = { ...visitor.activeAccount, id: 10, accountID: 10, userID: 1, transactions: [pending] }
const user = { ...visitor, id: 1, userID: 1, accounts: [account], activeAccount: account }

const newAccount = { ...account, id: 11, accountID: 11, accountName: 'Holidays' }
const balance = { id: '10:USD', accountID: 10, currencyCode: 'USD', available: 12.5, currentBal: 13 }
const received = exampleTransaction({ transID: 2, accountID: 10, userID: 1 })
const setting = { id: 3, notificationTypeID: 3, isActive: true, method: 'email' }
const knownBank = {
  __typename: 'UserBank' as const,
  id: 5,
  userBankID: 5,
  userID: 1,
  accountNumber: '•••0000',
  routingNum: '021000021',
  customerName: 'Ana Vega',
  accountType: 1,
  accountStatus: 1,
}
const newBank = { ...knownBank, id: 6, userBankID: 6 }
const [known, added] = [{ __ref: 'UserBank:5' }, { __ref: 'UserBank:6' }]
const { local } = user.profiles
const profiles = {
  local: {
    email: { ...local.email, value: 'ana@example.com', verified: true },
    phone: { ...local.phone, value: '18185550102', number: '8185550102', verified: true },
    photos: { jpeg: 'https://files.example/7.jpg' },
  },
}
const profile = {
  ofacLocked: true,
  name: ['Ana', '', 'Vega'],
  address: { ...user.address, line1: '7 Harbor Street' },
  kyc: { ...user.kyc, occupation: 'Baker' },
  localesPreferred: ['es'],
  profiles,
}

const documents = { ...user.documents, documentsUploaded: true }

const ofUser = (change: object) => ({ pushed: { id: 1, userID: 1, ...change }, kept: { 'User:1': change } })

/** For each event: what the host pushes, and the records that are in the cache afterwards. */
const events: Record<keyof typeof subscriptions, { readonly pushed: unknown; readonly kept: object }> = {
  AccountCreated: { pushed: [newAccount], kept: { 'UserAccount:11': { accountName: 'Holidays' } } },
  AccountRenamed: {
    pushed: [{ ...account, accountName: 'Rent' }],
    kept: { 'UserAccount:10': { accountName: 'Rent' } },
  },
  AccountUpdated: { pushed: [{ ...account, isDebit: true }], kept: { 'UserAccount:10': { isDebit: true } } },
  BankCreated: {
    pushed: [newBank],
    kept: { 'User:1': { banks: [known, added] }, 'UserBank:6': newBank },
  },
  BankRemoved: { pushed: [knownBank], kept: { 'User:1': { banks: [] } } },
  BankVerified: {
    pushed: [{ ...knownBank, accountStatus: 2 }],
    kept: { 'UserBank:5': { accountStatus: 2 } },
  },
  NotificationUpdated: { pushed: [setting], kept: { 'NotificationSetting:3': setting } },
  PayCardActivated: {
    pushed: { ...user, payCards: [newBank] },
    kept: { 'User:1': { payCards: [known, added] }, 'UserBank:6': newBank },
  },
  PayCardRemoved: { pushed: { ...user, payCards: [knownBank] }, kept: { 'User:1': { payCards: [] } } },
  TransactionBalancesUpdated: {
    pushed: { balances: [balance], transactions: [received] },
    kept: { 'AccountBalance:10:USD': balance, 'AccountTransaction:2': received },
  },
  TransactionStateUpdated: {
    pushed: { balances: [], transactions: [{ ...pending, transStateID: TRANS_STATE.COMPLETE }] },
    kept: { 'AccountTransaction:1': { transStateID: TRANS_STATE.COMPLETE } },
  },
  UserApproved: ofUser({ userApproved: true }),
  UserArchived: ofUser({ isArchived: true }),
  UserCurrencyUpdated: ofUser({ currency: 'MXN' }),
  UserEmailUpdated: ofUser({ profiles }),
  UserEmailVerified: ofUser({ profiles }),
  UserPhoneUpdated: ofUser({ profiles }),
  UserPhoneVerified: ofUser({ profiles }),
  UserPhotoUpdated: ofUser({ profiles }),
  UserPinToggled: ofUser({ auth: { pin: { created: true, status: true } } }),
  UserProfileUpdated: {
    pushed: { ...user, ...profile, documents },
    kept: { 'User:1': profile, 'UserDocuments:0': documents },
  },
}

test.each(Object.entries(events))('%s reaches the cache', (name, { kept, pushed }) => {
  const cache = makeCache()
  cache.writeFragment({ id: 'User:1', ...UserFields, data: user })
  writeRecord(cache, { __typename: 'User', id: 1, banks: [knownBank], payCards: [knownBank] })
  const document = subscriptions[name as keyof typeof subscriptions]
  const { data, errors } = executeSync({
    schema,
    document,
    rootValue: { [name]: pushed },
    variableValues: { userID: 1 },
  })
  expect(errors).toBeUndefined()
  applyUpdate(cache, updaterNameOf(name), data?.[name] as never, 1)
  expect(cache.extract()).toMatchObject(kept)
})

test.each(['TransactionBalancesUpdated', 'TransactionStateUpdated'] as const)(
  'after %s, a changed transaction comes first in its account',
  (name) => {
    const cache = makeCache()
    writeRecord(cache, { __typename: 'UserAccount', id: 10, transactions: [received, pending] })
    applyUpdate(cache, name, { transactions: [{ ...pending, sortDate: 3, updateDate: 3 }] }, 1)
    expect(cache.extract()).toMatchObject({
      'UserAccount:10': {
        transactions: [{ __ref: 'AccountTransaction:1' }, { __ref: 'AccountTransaction:2' }],
      },
    })
  },
)

const later = { ...pending, transStateID: TRANS_STATE.COMPLETE, updateDate: 2 }
const newerBalance = { ...balance, __typename: 'AccountBalance' as const, available: 40 }

test.each([
  ['is written if nothing was pushed before', [], 12.5, TRANS_STATE.PENDING, false],
  [
    'is written if the same was pushed before',
    [{ balances: [balance], transactions: [pending] }],
    12.5,
    2,
    false,
  ],
  [
    'is ignored if newer values were pushed',
    [{ balances: [newerBalance], transactions: [later] }],
    40,
    1,
    true,
  ],
])('the answer to a money call %s', (_, pushes, available, transStateID, mustAsk) => {
  const cache = makeCache()
  const { count } = cacheUpdates
  for (const push of pushes) applyUpdate(cache, 'TransactionBalancesUpdated', push as never, 1)
  const answer = { balances: [balance], transaction: { ...pending, updateDate: 1 } }
  expect(applyMoneyAnswer(cache, answer as never, 1, count)).toEqual({ mustAsk })
  expect(cache.extract()).toMatchObject({
    'AccountBalance:10:USD': { available },
    'AccountTransaction:1': { transStateID },
  })
})
