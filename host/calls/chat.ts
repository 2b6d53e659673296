import { randomUUID } from 'node:crypto'
import { TRANS_STATE } from '../../contract/enumerations.ts'
import type { ChatChange, ChatMessage } from '../../contract/generated/schema.ts'
import { longestChatMessage } from '../../contract/inputLimits.ts'
import type { Caller, Host } from '../Host.ts'
import { isVisible } from '../records/clientRecords.ts'
import type { UserRecord } from '../records/Records.ts'
import { type Mutations, type Queries, signedInUser } from '../transport/graphqlCalls.ts'
import { refuse } from '../transport/Refusal.ts'

const tokenLifetime = 3_600_000

const userWithPublicID = ({ records }: Pick<Host, 'records'>, publicID: string) =>
  [...records.users.values()].find((user) => user.publicID === publicID)

/** Sends the channel's new state to all open windows of every member. */
export const announceChat = (host: Host, name: string, added: ChatMessage | null = null): ChatChange => {
  const change: ChatChange = { __typename: 'ChatChange', channel: host.records.chats.channel(name), added }
  for (const { publicID } of change.channel.members) {
    const member = userWithPublicID(host, publicID)
    if (member) host.live.push(member.id, 'ChatChanged', change)
  }
  return change
}

const openChannel = (host: Host, user: UserRecord, other: UserRecord) =>
  host.records.chats.between([user.publicID, other.publicID])

/**
 * The session's user. Refuses a user who doesn't take part in the channel. The call has the author's `userId`, because
 * a window may still send a message of the user who was signed in before.
 */
const memberOf = (caller: Caller, channel: string, userId: number) => {
  const user = signedInUser(caller, userId)
  return caller.host.records.chats.has(channel, user.publicID) ? user : refuse('channel')
}

export const chatQueries: Queries = {
  // The token is invented, so Twilio refuses it.
  ClientFetchTwilioAccessToken: (_: object, { session }) =>
    session.userID === 0
      ? null
      : {
          fetchTwilioAccessToken: {
            result: {
              accessTokenId: randomUUID(),
              expirationDate: new Date(Date.now() + tokenLifetime).toISOString(),
            },
          },
        },

  chatChannels: (_: object, { host, session }) => {
    const user = host.records.users.get(session.userID)
    return user ? host.records.chats.channelsOf(user.publicID) : null
  },

  chatMessages: ({ before, channel }: { before?: number; channel: string }, { host, session }) => {
    const { chats, users } = host.records
    const user = users.get(session.userID)
    return user && chats.has(channel, user.publicID) ? chats.page(channel, before ?? undefined) : null
  },

  fetch: (
    { transactionIds, userPublicIds }: { transactionIds: number[]; userPublicIds: string[] },
    { host, session },
  ) => {
    const { chats, transactions, users } = host.records
    const user = users.get(session.userID)
    if (!user) return null
    const known = new Set(
      chats.channelsOf(user.publicID).flatMap(({ members }) => members.map(({ publicID }) => publicID)),
    )
    return {
      result: {
        transactions: transactionIds.flatMap((id) => {
          const found = transactions.get(id)
          const isArrived = found?.userID === user.id && found.transStateID === TRANS_STATE.COMPLETE
          if (!isArrived || !isVisible(found)) return []
          const { cents, currencyCode, feeCents } = found
          // For money out, `cents` includes the fee, which the other side doesn't get.
          const value = (cents < 0 ? cents - feeCents : cents) / 100
          return [{ id, transferredAmount: { value, currencyCode } }]
        }),
        // Of the profile, only the photo: users who chat don't automatically see each other's phone number.
        users: [...users.values()]
          .filter(({ publicID }) => known.has(publicID) && userPublicIds.includes(publicID))
          .map(({ id, name, profiles, publicID }) => ({
            id,
            publicID,
            name,
            profiles: { local: { photos: profiles.local.photos } },
          })),
      },
    }
  },
}

export const chatMutations: Mutations = {
  CreateTwilioChatChannel: ({ publicIDs }: { publicIDs: string[] }, caller) => {
    const { host } = caller
    const user = signedInUser(caller)
    const [first, second = ''] = publicIDs
    const other = userWithPublicID(host, second)
    const isPair = publicIDs.length === 2 && first === user.publicID && other?.id !== user.id
    if (!isPair || !other || other.appID !== user.appID || other.isArchived) return refuse('publicIDs')
    const channelUniqueName = openChannel(host, user, other)
    announceChat(host, channelUniqueName)
    return { result: { channelUniqueName } }
  },

  PostChatMessage: (
    {
      body,
      channel,
      requestID,
      userId,
    }: { body: string; channel: string; requestID: string; userId: number },
    caller,
  ) => {
    const { publicID: authorID } = memberOf(caller, channel, userId)
    const { host } = caller
    const { chats } = host.records
    if (!body.trim() || body.length > longestChatMessage) refuse('body')
    const earlier = chats.withRequestID(channel, authorID, requestID)
    if (earlier) return { change: { channel: chats.channel(channel), added: earlier } }
    return { change: announceChat(host, channel, chats.add(channel, { authorID, body, requestID })) }
  },

  MarkChatRead: ({ channel, index, userId }: { channel: string; index: number; userId: number }, caller) => {
    const { publicID } = memberOf(caller, channel, userId)
    if (caller.host.records.chats.read(channel, publicID, index)) announceChat(caller.host, channel)
    return {}
  },
}
