import { confirmationLifetime } from '../../contract/confirmationLifetime.ts'
import {
  LINKED_ACCOUNT_STATUS,
  SUB_ACCOUNT_TYPE,
  TRANS_STATE,
  TRANS_SUB_TYPE,
  TRANS_TYPE,
} from '../../contract/enumerations.ts'
import type { AccountTransaction } from '../../contract/generated/schema.ts'
import { handleOf } from '../../contract/phoneNumbers.ts'
import { allCalls } from '../calls/allCalls.ts'
import { endBankTransfers } from '../calls/bankTransfers.ts'
import { endAtCounters } from '../calls/cashCounters.ts'
import { announceChat } from '../calls/chat.ts'
import { announce } from '../calls/moneyCall.ts'
import { changeProfile } from '../calls/profile.ts'
import { finishTransfer } from '../calls/sendMoney.ts'
import { visitWesternUnion } from '../calls/westernUnionCashOut.ts'
import { decisions, lastCardAskedFor } from '../cards/cardIssuer.ts'
import type { Caller } from '../Host.ts'
import { addLinkedAccount } from '../money/linkedAccounts.ts'
import { accountOfType, hasFunds, moveMoney, primaryAccountOf, startTransfer } from '../money/movements.ts'
import { shownBalances } from '../records/clientRecords.ts'
import { userWithHandle } from '../records/findUsers.ts'
import type { Records, UserRecord } from '../records/Records.ts'
import { addEveryKind } from '../seed/everyKind.ts'
import { examplePayCard } from '../seed/linkedAccounts.ts'
import { demoEmail, seedRecords } from '../seed/seedRecords.ts'
import { Fields } from '../transport/Fields.ts'
import type { LiveEvent } from '../transport/LiveEvents.ts'
import { refuse } from '../transport/Refusal.ts'
import { actForSession } from '../transport/restCalls.ts'
import { reviews } from './reviewer.ts'
import { isEffect } from './Trouble.ts'

interface Command extends Omit<Caller, 'session'> {
  readonly body: Fields
  readonly cutSockets: () => void
}

/** The user of the edition whose e-mail address or phone number is in a field. */
const userNamedBy = ({ body, edition, host }: Command, field: string, byDefault = demoEmail) =>
  userWithHandle(host.records, edition.metadata.appId, handleOf(body.optionalText(field) || byDefault)) ??
  refuse(field)

/** Another user of the same edition, for the other side of a transaction. */
const relativeOf = ({ host }: Command, { appID, id }: UserRecord) =>
  [...host.records.users.values()].find((one) => one.appID === appID && one.id !== id && !one.isArchived)

const lastPartnerOf = ({ host }: Command, { publicID }: UserRecord) => {
  const { chats, users } = host.records
  const [latest] = chats
    .channelsOf(publicID)
    .sort((a, b) => (b.lastMessage?.dateCreated ?? '').localeCompare(a.lastMessage?.dateCreated ?? ''))
  const partner = latest?.members.find((member) => member.publicID !== publicID)
  return [...users.values()].find((user) => user.publicID === partner?.publicID) ?? refuse('from')
}

/** The user's account with this name, or the primary account if there is no name. */
const accountNamed = (records: Records, userID: number, name: string) =>
  name
    ? (records.accountsOf(userID).find(({ accountName }) => accountName === name) ?? refuse('account'))
    : primaryAccountOf(records, userID)

const year = 365 * 86_400_000

const { PENDING } = TRANS_STATE
const { MONEY_REQUEST } = TRANS_TYPE
const nothing = new Fields({})

/** Makes a REST call as if this user had sent it. */
const actAs = (
  command: Command,
  user: UserRecord,
  name: string,
  body: unknown,
  { path = nothing, query = nothing } = {},
) => {
  const { host } = command
  const act = Object.entries(allCalls.signedIn).find(([known]) => known === name)?.[1] ?? refuse('call')
  const session = host.sessions.open(user.appID, user.id)
  try {
    return actForSession(name, act, { ...command, path, query, body: new Fields(body), session })
  } finally {
    host.sessions.end(session)
  }
}

/** The commands of `POST /control/NAME`. The README of the host describes their fields. */
export const commands: Readonly<Record<string, (command: Command) => unknown>> = {
  next: ({ body, host }) => {
    const effect = body.text('effect')
    host.trouble.order(body.text('call'), isEffect(effect) ? effect : refuse('effect'), body.flag('always'))
  },

  held: ({ host }) => host.trouble.heldCalls,

  sockets: ({ body, cutSockets, host }) => {
    host.trouble.refusesSockets = body.flag('refuse')
    cutSockets()
  },

  version: ({ body, host }) => {
    host.trouble.minimumVersion = body.text('minimum')
  },

  /** The card processor is out of order. */
  'fail-cards': ({ body, host }) => {
    host.trouble.cardProcessorError = body.optionalText('error') || 'galileo error'
  },

  /** Returns a cookie. A browser that has it is signed in. */
  session: (command) => {
    const { appID, id } = userNamedBy(command, 'user')
    return { cookie: command.host.sessions.open(appID, id).cookie }
  },

  /** The issuer decides on the user's debit card or, if no user is named, on the one that was requested last. */
  card: (command) => {
    const { body, edition, host, url } = command
    const card = body.has('user')
      ? accountOfType(host.records, userNamedBy(command, 'user').id, SUB_ACCOUNT_TYPE.DEBIT_CARD)
      : lastCardAskedFor(host, edition.metadata.appId)
    const decide = decisions[body.text('decision')] ?? refuse('decision')
    decide(host, card ?? refuse('user'), url)
  },

  /** The reviewer decides on the user's documents or, if no user is named, on those that were sent last. */
  review: (command) => {
    const { body, edition, host } = command
    const lastSender = [...host.records.sentDocuments.keys()]
      .map((userID) => host.records.users.get(userID))
      .findLast((user) => user?.appID === edition.metadata.appId)
    const user = (!body.has('user') && lastSender) || userNamedBy(command, 'user')
    const decide = reviews[body.text('decision')] ?? refuse('decision')
    decide(host, edition, user)
  },

  /** Puts the user's account under review, or releases it. */
  lock: (command) => {
    const { body, host } = command
    const { id } = userNamedBy(command, 'user')
    const user = host.records.changeUser(id, { ofacLocked: !body.flag('release') })
    host.live.push(id, 'UserProfileUpdated', user)
  },

  /**
   * Ends the time for all transactions that wait for the user's confirmation, and for codes that were sent to the user.
   */
  expire: (command) => {
    const { records } = command.host
    const { id } = userNamedBy(command, 'user')
    records.sentCodes.expireAllOf(id)
    const createDate = Date.now() - confirmationLifetime - 1
    for (const { accountID } of records.accountsOf(id)) {
      for (const { transID, transStateID, updateDate } of records.transactions.ofAccount(accountID)) {
        if (transStateID !== TRANS_STATE.INITIATED) continue
        records.transactions.change(transID, { createDate }, updateDate)
      }
    }
  },

  /** Ends the time for the links that were mailed to verify the user's e-mail address. */
  'expire-links': (command) => command.host.records.emailLinks.letRunOut(userNamedBy(command, 'user').id),

  /** The banks complete all of the user's pending transfers, or send them back. */
  banks: (command) =>
    endBankTransfers(command.host, userNamedBy(command, 'user').id, command.body.flag('sendBack')),

  /** Cash that waits at counters is picked up or handed in. With `sendBack`, nobody comes for it. */
  counters: (command) => {
    const visit = [command.host, userNamedBy(command, 'user').id, command.body.flag('sendBack')] as const
    endAtCounters(...visit)
    visitWesternUnion(...visit)
  },

  /** The partners refuse to pay out cash at their counters. */
  'fail-cash': ({ body, host }) => {
    host.trouble.cashPartnerError = body.optionalText('error') || 'inpamexError'
  },

  /** The companies refuse all payments of their bills. */
  'fail-bills': ({ body, host }) => {
    host.trouble.billerError = body.optionalText('error') || 'thirdPartyOutage'
  },

  clear: ({ host }) => host.trouble.clear(),

  push: (command) => {
    const { body, host } = command
    host.live.push(userNamedBy(command, 'user').id, body.text('event') as LiveEvent, body.value('payload'))
  },

  'send-money': (command) => {
    const { body, host } = command
    const recipient = userNamedBy(command, 'to')
    if (recipient.isArchived) refuse('to')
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

  /** Somebody abroad sends the user money through Western Union. Returns the MTCN of the transfer. */
  'send-transfer': (command) => {
    const { body, host } = command
    const mtcn = String(5_550_000_000 + host.records.newID())
    host.records.westernUnionTransfers.set(mtcn, {
      mtcn,
      cents: body.has('amount') ? body.cents('amount') : 1500_00,
      receiver: userNamedBy(command, 'user').name,
    })
    return { mtcn }
  },

  /** Another user requests money. */
  request: (command) => {
    const { body } = command
    const payer = userNamedBy(command, 'from')
    const asker = userNamedBy(command, 'to', relativeOf(command, payer)?.profiles.local.email.value)
    const { transaction } = actAs(command, asker, 'POST /server/wallet/request-money/v2', {
      amount: body.has('amount') ? body.cents('amount') / 100 : 20,
      currencyCode: body.optionalText('currencyCode') || payer.currency,
      fromUserHandle: payer.profiles.local.email.value,
      fromUserId: payer.id,
      message: body.optionalText('message'),
      toUserId: asker.id,
    }) as { transaction: AccountTransaction }
    actAs(command, asker, 'PUT /server/wallet/request-money/confirm', { transactionId: transaction.transID })
  },

  /** The other user accepts, rejects or cancels the latest request that is pending between the two. */
  answer: (command) => {
    const { body, host } = command
    const answer = body.text('answer')
    const { accountID } = primaryAccountOf(host.records, userNamedBy(command, 'user').id)
    const request = host.records.transactions
      .ofAccount(accountID)
      .filter(({ transStateID, transTypeID }) => transTypeID === MONEY_REQUEST && transStateID === PENDING)
      // Only the user who has requested the money can cancel the request.
      .find(({ cents }) => cents < 0 === (answer === 'cancel'))
    const other = host.records.users.get(request?.counterpartyID ?? 0) ?? refuse('user')
    actAs(command, other, `PUT /server/wallet/request-money/${answer}`, {
      transactionId: request?.partnerTransactionID,
      rejectionMessage: body.optionalText('message'),
    })
  },

  /** Makes any call of a signed-in user, without a browser. */
  act: (command) => {
    const { body } = command
    const [path, query] = [body.part('path'), body.part('query')]
    return actAs(command, userNamedBy(command, 'user'), body.text('call'), body.value('body'), {
      path,
      query,
    })
  },

  /** Changes the profile, as customer support or the user on another device would. */
  profile: (command) => {
    const { body, host } = command
    const { address, id, localesPreferred, name } = userNamedBy(command, 'user')
    const [first = '', ...names] = name
    changeProfile(host, id, {
      address: { ...address, line1: body.optionalText('line1') || address.line1 },
      localesPreferred: body.has('language') ? [body.text('language')] : localesPreferred,
      name: [body.optionalText('name1') || first, ...names],
    })
  },

  /** The employer sends the paycard that the user has requested. */
  'send-paycard': (command) => {
    const { id } = userNamedBy(command, 'user')
    const { host } = command
    const payCard = examplePayCard(id, host.records.payCardRequests.get(id))
    addLinkedAccount(host, { ...payCard, accountStatus: LINKED_ACCOUNT_STATUS.INACTIVE })
  },

  /** Customer support lets a user try again who has entered too many wrong amounts. */
  'unlock-banks': (command) => {
    const { trialDeposits } = command.host.records
    const { id } = userNamedBy(command, 'user')
    for (const [bankID, deposits] of trialDeposits) {
      if (deposits.userID === id) trialDeposits.set(bankID, { ...deposits, failures: 0 })
    }
  },

  /** Writes a message to the user, by default from the partner in the user's latest conversation. */
  write: (command) => {
    const { body, host } = command
    const user = userNamedBy(command, 'user')
    const author = body.has('from') ? userNamedBy(command, 'from') : lastPartnerOf(command, user)
    const { chats } = host.records
    const channel = chats.between([user.publicID, author.publicID])
    const text = body.optionalText('message') || 'Call me when you can'
    announceChat(host, channel, chats.add(channel, { authorID: author.publicID, body: text }))
    return { channel }
  },

  /**
   * Adds messages between two users. They are spread over the time since the last message, or over a year if there is
   * none.
   */
  messages: (command) => {
    const { body, host } = command
    const user = userNamedBy(command, 'user')
    const other = userNamedBy(command, 'from')
    const { chats } = host.records
    const channel = chats.between([user.publicID, other.publicID])
    const count = body.integer('count')
    const since = Date.parse(chats.channel(channel).lastMessage?.dateCreated ?? '') || Date.now() - year
    const step = (Date.now() - since) / count
    const added = Array.from({ length: count }, (_, index) =>
      chats.add(channel, {
        authorID: (index % 3 === 0 ? user : other).publicID,
        body: `Message ${index + 1}`,
        dateCreated: new Date(since + step * (index + 1)).toISOString(),
      }),
    )
    announceChat(host, channel, added.at(-1))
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

  /** Returns a user's records, for finding examples. */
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
