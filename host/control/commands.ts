import { confirmationLifetime } from '../../contract/confirmationLifetime.ts'
import {
  LINKED_ACCOUNT_STATUS,
  SUB_ACCOUNT_TYPE,
  TRANS_STATE,
  TRANS_SUB_TYPE,
  TRANS_TYPE,
} from '../../contract/enumerations.ts'
import { handleOf } from '../../contract/phoneNumbers.ts'
import { allCalls } from '../calls/allCalls.ts'
import { endBankTransfers } from '../calls/bankTransfers.ts'
import { announce } from '../calls/moneyCall.ts'
import { finishTransfer } from '../calls/sendMoney.ts'
import { decisions, lastCardAskedFor } from '../cards/cardIssuer.ts'
import type { Caller } from '../Host.ts'
import { addLinkedAccount } from '../money/linkedAccounts.ts'
import { accountOfType, hasFunds, moveMoney, primaryAccountOf, startTransfer } from '../money/movements.ts'
import { userWithHandle } from '../records/findUsers.ts'
import type { Records, UserRecord } from '../records/Records.ts'
import { shownBalances } from '../records/shown.ts'
import { addEveryKind } from '../seed/everyKind.ts'
import { examplePayCard } from '../seed/linkedAccounts.ts'
import { demoEmail, seedRecords } from '../seed/seedRecords.ts'
import type { Fields } from '../transport/Fields.ts'
import { refuse } from '../transport/Refusal.ts'
import { isEffect } from './Trouble.ts'

interface Command extends Omit<Caller, 'session'> {
  readonly body: Fields
  readonly cutSockets: () => void
}

/** The user of the edition whom a field names by e-mail address or phone number. */
const userNamedBy = ({ body, edition, host }: Command, field: string, byDefault = demoEmail) =>
  userWithHandle(host.records, edition.metadata.appId, handleOf(body.optionalText(field) || byDefault)) ??
  refuse(field)

/** Somebody of the same edition, to send money or to be asked for it. */
const relativeOf = ({ host }: Command, { appID, id }: UserRecord) =>
  [...host.records.users.values()].find((one) => one.appID === appID && one.id !== id && !one.isArchived)

/** The user's account of that name; the primary one without a name. */
const accountNamed = (records: Records, userID: number, name: string) =>
  name
    ? (records.accountsOf(userID).find(({ accountName }) => accountName === name) ?? refuse('account'))
    : primaryAccountOf(records, userID)

/** POST /control/NAME; README.md tells their fields. */
export const commands: Readonly<Record<string, (command: Command) => unknown>> = {
  next: ({ body, host }) => {
    const effect = body.text('effect')
    host.trouble.order(body.text('call'), isEffect(effect) ? effect : refuse('effect'), body.flag('always'))
  },

  sockets: ({ body, cutSockets, host }) => {
    host.trouble.refusesSockets = body.flag('refuse')
    cutSockets()
  },

  version: ({ body, host }) => {
    host.trouble.minimumVersion = body.text('minimum')
  },

  /** Whoever processes the cards is out of order. */
  'fail-cards': ({ body, host }) => {
    host.trouble.cardProcessorError = body.optionalText('error') || 'galileo error'
  },

  /** The issuer decides on a debit card: the one that was asked for last, if no user is named. */
  card: (command) => {
    const { body, edition, host, url } = command
    const card = body.has('user')
      ? accountOfType(host.records, userNamedBy(command, 'user').id, SUB_ACCOUNT_TYPE.DEBIT_CARD)
      : lastCardAskedFor(host, edition.metadata.appId)
    const decide = decisions[body.text('decision')] ?? refuse('decision')
    decide(host, card ?? refuse('user'), url)
  },

  /** Whatever waits for the user's confirmation has waited too long. */
  expire: (command) => {
    const { records } = command.host
    const createDate = Date.now() - confirmationLifetime - 1
    for (const { accountID } of records.accountsOf(userNamedBy(command, 'user').id)) {
      for (const { transID, transStateID } of records.transactions.ofAccount(accountID)) {
        if (transStateID === TRANS_STATE.INITIATED) records.transactions.change(transID, { createDate })
      }
    }
  },

  /** The banks answer for all that is on its way to or from the user. */
  banks: (command) =>
    endBankTransfers(command.host, userNamedBy(command, 'user').id, command.body.flag('sendBack')),

  clear: ({ host }) => host.trouble.clear(),

  push: (command) => {
    const { body, host } = command
    host.live.push(userNamedBy(command, 'user').id, body.text('event'), body.value('payload'))
  },

  'send-money': (command) => {
    const { body, host } = command
    const recipient = userNamedBy(command, 'to')
    const relative = relativeOf(command, recipient)
    const sender = userNamedBy(command, 'from', relative?.profiles.local.email.value)
    const transfer = startTransfer(host.records, {
      from: primaryAccountOf(host.records, sender.id),
      to: accountNamed(host.records, recipient.id, body.optionalText('account')),
      cents: body.has('amount') ? body.cents('amount') : 20_00,
      currencyCode: body.optionalText('currencyCode') || recipient.currency,
      description: body.optionalText('message'),
    })
    if (!hasFunds(host.records, transfer)) refuse('fundsUnavailable')
    finishTransfer({ host }, transfer)
  },

  /** Any call of a signed-in user, without a browser of that user. */
  act: (command) => {
    const { body, host } = command
    const user = userNamedBy(command, 'user')
    const name = body.text('call')
    const act = Object.entries(allCalls.signedIn).find(([known]) => known === name)?.[1] ?? refuse('call')
    const session = host.sessions.open(user.appID, user.id)
    try {
      const request = { path: body.part('path'), query: body.part('query'), body: body.part('body') }
      return act({ ...command, ...request, session, user })
    } finally {
      host.sessions.end(session)
    }
  },

  /** The employer has sent the paycard that the user has asked for. */
  'send-paycard': (command) => {
    const { id } = userNamedBy(command, 'user')
    const { host } = command
    const payCard = examplePayCard(id, host.records.payCardRequests.get(id))
    addLinkedAccount(host, { ...payCard, accountStatus: LINKED_ACCOUNT_STATUS.INACTIVE })
  },

  /** Customer support has answered the ticket of someone who entered too many wrong amounts. */
  'unlock-banks': (command) => {
    const { trialDeposits } = command.host.records
    const { id } = userNamedBy(command, 'user')
    for (const [bankID, deposits] of trialDeposits) {
      if (deposits.userID === id) trialDeposits.set(bankID, { ...deposits, failures: 0 })
    }
  },

  transactions: (command) => {
    const { body, host } = command
    const user = userNamedBy(command, 'user')
    const { accountID } = primaryAccountOf(host.records, user.id)
    const { transactions } = host.records
    const start = Date.now()
    const added = Array.from({ length: body.integer('count') }, (_, index) => {
      const isIn = index % 2 === 0
      const transaction = transactions.add(
        {
          accountID,
          userID: user.id,
          cents: isIn ? 10_00 : -10_00,
          currencyCode: user.currency,
          transTypeID: isIn ? TRANS_TYPE.DEPOSIT : TRANS_TYPE.CARD,
          transSubTypeID: isIn ? TRANS_SUB_TYPE.DIRECT_DEPOSIT : TRANS_SUB_TYPE.DEBIT_CARD_PURCHASE,
          description: `Transaction ${index + 1}`,
        },
        start + index,
      )
      return moveMoney(host.records, transaction, TRANS_STATE.COMPLETE, start + index)
    }).flat()
    announce(host, added.slice(-1))
  },

  'every-kind': (command) => {
    const user = userNamedBy(command, 'user')
    addEveryKind(command.host.records, user, relativeOf(command, user) ?? refuse('user'))
  },

  /** What a user has, for whoever looks for an example. */
  records: (command) => {
    const { records } = command.host
    const { banks, id, payCards } = userNamedBy(command, 'user')
    const accounts = records.accountsOf(id)
    return {
      accounts,
      banks,
      payCards,
      balances: accounts.flatMap(({ accountID }) => shownBalances(records, accountID)),
      transactions: accounts.flatMap(({ accountID }) => records.transactions.ofAccount(accountID)),
    }
  },

  reset: ({ host }) => {
    host.sessions.endAll()
    host.trouble.clear()
    host.outbox.clear()
    host.records = seedRecords(host.outbox)
  },
}
