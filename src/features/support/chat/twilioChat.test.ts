/*
 * Runs `twilioChat` beneath a real `ChatStore`, with the `Client` of Twilio's library replaced by
 * an event emitter. The tests set people and answers on the shared `twilio` object, emit events on
 * its newest client and read the result from the store. Time is fake, so pauses pass only when a
 * test advances the clock. `startedChat` creates the first client, and `connect` must follow
 * before conversations can be read.
 */
import type { EventEmitter } from 'node:events'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ChatStore } from './ChatStore'
import { twilioChat } from './twilioChat'

interface Written {
  readonly attributes: object
  readonly author: string
  readonly body: string
  readonly conversation: object
  readonly dateCreated: Date
  readonly index: number
}

/** Twilio's side, as its documentation describes it. All clients of a test share it. */
const twilio = vi.hoisted(() => ({
  clients: [] as (EventEmitter & { isShut: boolean })[],
  conversation: {
    sid: 'CH1',
    uniqueName: 'family',
    people: ['ana'],
    messages: [] as Written[],
    /** The status codes of the next answers. If there are none left, 200. */
    answers: [] as number[],
    getParticipants: async () =>
      twilio.conversation.people.map((identity) => ({ identity, lastReadMessageIndex: null })),
    // The newest `count` messages up to index `last`, oldest first: with indexes 0 to 4, a count
    // of 2 and a `last` of 3 give 2 and 3.
    getMessages: async (count: number, last = Number.POSITIVE_INFINITY) => ({
      items: twilio.conversation.messages.filter(({ index }) => index <= last).slice(-count),
    }),
    // Takes one status per attempt. A 0 leaves the error without a `status`, which `twilioChat`
    // throws on instead of reporting a refusal.
    sendMessage: async (body: string, attributes: object) => {
      const { answers, messages } = twilio.conversation
      const status = answers.shift() ?? 200
      // Without a network there is no status.
      if (status !== 200) throw Object.assign(new Error('Not sent'), status && { status })
      const message = {
        attributes,
        author: 'ana',
        body,
        conversation: twilio.conversation,
        dateCreated: new Date(),
      }
      messages.push({ ...message, index: messages.length })
      twilio.clients.at(-1)?.emit('messageAdded', messages.at(-1))
    },
  },
}))

// Vitest moves this call above the imports, so `twilio` has to come from `vi.hoisted`.
vi.mock('@twilio/conversations', async () => {
  const { EventEmitter: Emitter } = await import('node:events')
  class Client extends Emitter {
    isShut = false
    constructor() {
      super()
      twilio.clients.push(this)
    }
    shutdown = async () => {
      this.isShut = true
    }
    updateToken = async () => this
    getConversationByUniqueName = async () => twilio.conversation
    getSubscribedConversations = async () => ({ items: [twilio.conversation], hasNextPage: false })
  }
  return { Client }
})

let stop = () => {}
beforeEach(() => {
  vi.useFakeTimers()
  twilio.clients.length = 0
  // Changed in place, because the functions above read this same object.
  Object.assign(twilio.conversation, { people: ['ana'], messages: [], answers: [] })
})
afterEach(() => {
  stop()
  vi.useRealTimers()
})

const startedChat = async () => {
  const fetchToken = async () => ({ text: 'token', expires: Date.now() + 3_600_000 })
  const store = new ChatStore(twilioChat({ fetchToken, region: 'us1' }), 'ana', {
    kept: new Map(),
    write: () => {},
  })
  stop = store.start()
  // Lets the token arrive, and with it the first client.
  await vi.advanceTimersByTimeAsync(0)
  return store
}

/** The newest client connects to Twilio, or fails to. */
const connect = async (event: 'initialized' | 'initFailed') => {
  twilio.clients.at(-1)?.emit(event, { error: { terminal: true } })
  await vi.advanceTimersByTimeAsync(0)
}

test('a refused message does not block the next one, and a lost message is sent again', async () => {
  const store = await startedChat()
  await connect('initialized')
  await store.loadOlder('family')
  // The 413 is the answer to "Refused". "Hello" then fails without a status, with 503 and with
  // 429, none of which is a refusal, and gets 200 at its fourth attempt.
  twilio.conversation.answers = [413, 0, 503, 429]
  const posted = Promise.all(['Refused', 'Hello'].map((body) => store.post('family', body)))
  await vi.advanceTimersByTimeAsync(20_000)
  expect(await posted).toEqual([false, true])
  expect(
    store
      .get()
      ?.messages.get('family')
      ?.map(({ body }) => body),
  ).toEqual(['Hello'])
  expect(store.get()?.unsent.get('family')).toEqual([])
})

test('a person who joins a conversation later is shown as a member', async () => {
  const store = await startedChat()
  await connect('initialized')
  // Set before the event, because the handler reads the participants again.
  twilio.conversation.people = ['ana', 'luis']
  twilio.clients.at(-1)?.emit('participantJoined', { conversation: twilio.conversation })
  await vi.advanceTimersByTimeAsync(0)
  expect(store.get()?.channels[0]?.members.map(({ publicID }) => publicID)).toEqual(['ana', 'luis'])
})

test('a client that fails to start is replaced, but not if only the connection is missing', async () => {
  const store = await startedChat()
  twilio.clients.at(-1)?.emit('initFailed', { error: { terminal: false } })
  await vi.advanceTimersByTimeAsync(10_000)
  expect(twilio.clients).toHaveLength(1)

  await connect('initFailed')
  expect(twilio.clients[0]?.isShut).toBe(true)
  // The terminal failure counts as a refused token. It starts a pause of 5 seconds, and the check
  // at its end fetches the token for the second client.
  await vi.advanceTimersByTimeAsync(5000)
  expect(twilio.clients).toHaveLength(2)
  await connect('initialized')
  expect(store.get()?.channels).toHaveLength(1)
})
