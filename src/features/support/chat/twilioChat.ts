import { Client, type Conversation, type Message } from '@twilio/conversations'
import type { ChatChannel, ChatMessage, ChatService } from './ChatService'
import { keepToken } from './keepToken'

interface Options {
  readonly fetchToken: Parameters<typeof keepToken>[0]['fetchToken']
  /** Such as "us1". */
  readonly region: string
}

const pageSize = 50

/** The data of a message besides its text. The API host adds the transactions. */
type Attributes = Partial<Pick<ChatMessage, 'requestID' | 'transactionIDs'>> | null

const shownMessage = ({ attributes, author, body, dateCreated, index }: Message): ChatMessage => {
  const { requestID = null, transactionIDs = [] } = (attributes as Attributes) ?? {}
  return {
    index,
    authorID: author ?? '',
    body: body ?? '',
    dateCreated: dateCreated?.toISOString() ?? '',
    requestID,
    transactionIDs,
  }
}

const newest = async (conversation: Conversation, count: number, upTo?: number) => {
  const { items } = await conversation.getMessages(count, upTo)
  return items.map(shownMessage).sort((a, b) => a.index - b.index)
}

const shownChannel = async (conversation: Conversation): Promise<ChatChannel> => {
  const [people, messages] = await Promise.all([conversation.getParticipants(), newest(conversation, 1)])
  return {
    uniqueName: conversation.uniqueName ?? conversation.sid,
    members: people.map(({ identity, lastReadMessageIndex }) => ({
      publicID: identity ?? '',
      lastRead: lastReadMessageIndex ?? -1,
    })),
    lastMessage: messages[0] ?? null,
  }
}

/** Whether Twilio would refuse every further attempt too. */
const isRefusal = (error: unknown) => {
  const { status } = error as { status?: number }
  return status !== undefined && status >= 400 && status < 500 && ![401, 408, 429].includes(status)
}

/** Conversations that Twilio stores. Its tokens identify people by their `publicID`. */
export const twilioChat = ({ fetchToken, region }: Options): ChatService => {
  let client: Client | undefined
  let begin = (_: Client) => {}
  const started = new Promise<Client>((resolve) => {
    begin = resolve
  })
  const start = (token: string) => {
    const starting = new Client(token, {
      region,
      // The log would contain the token.
      logLevel: 'silent',
      // Data in the session storage would still be there after the sign-out.
      Sync: { enableSessionStorage: false },
    })
    client = starting
    starting.on('initialized', () => begin(starting))
    starting.on('initFailed', ({ error }) => {
      // Without a network, the client tries again by itself.
      if (client !== starting || !error?.terminal) return
      client = undefined
      void starting.shutdown()
      tokens.refuse()
    })
    starting.on('connectionStateChanged', (state) => {
      if (client === starting && (state === 'denied' || state === 'disconnected')) tokens.refuse()
    })
  }
  const tokens = keepToken({
    fetchToken,
    onToken: (token) => {
      // If this fails, the connection state says so.
      if (client) client.updateToken(token).catch(() => {})
      else start(token)
    },
  })
  const conversationOf = async (channel: string) => (await started).getConversationByUniqueName(channel)

  return {
    channels: async () => {
      let page = await (await started).getSubscribedConversations()
      const conversations = [...page.items]
      while (page.hasNextPage) {
        page = await page.nextPage()
        conversations.push(...page.items)
      }
      return Promise.all(conversations.map(shownChannel))
    },
    messages: async (channel, before) =>
      before === 0
        ? []
        : newest(await conversationOf(channel), pageSize, before === undefined ? undefined : before - 1),
    post: async (channel, body, requestID, isLate) => {
      try {
        const conversation = await conversationOf(channel)
        // Twilio would add the same message twice.
        const isThere =
          isLate && (await newest(conversation, pageSize)).some((message) => message.requestID === requestID)
        if (!isThere) await conversation.sendMessage(body, { requestID })
        return true
      } catch (error) {
        if (isRefusal(error)) return false
        throw error
      }
    },
    markRead: async (channel, index) => {
      await (await conversationOf(channel)).advanceLastReadMessageIndex(index)
    },
    watch: ({ onChange, onReturn }) => {
      const tell = async (conversation: Conversation, added?: Message) =>
        onChange(await shownChannel(conversation), added && shownMessage(added))
      /** If a change can't be read, everything is read again. */
      const told = (...change: Parameters<typeof tell>) => void tell(...change).catch(onReturn)
      void started.then((running) => {
        running.on('messageAdded', (message) => told(message.conversation, message))
        // The user who opens a conversation joins it a moment before the other person.
        running.on('participantJoined', ({ conversation }) => told(conversation))
        running.on('participantUpdated', ({ participant }) => told(participant.conversation))
        running.on('conversationJoined', (conversation) => told(conversation))
        running.on('connectionStateChanged', (state) => {
          if (state === 'connected') onReturn()
        })
      })
      return () => {
        tokens.stop()
        void client?.shutdown()
      }
    },
  }
}
