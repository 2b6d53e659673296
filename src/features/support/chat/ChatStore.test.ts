import { beforeEach, expect, test } from 'vitest'
import { currentSession } from '../../../core/services/currentSession'
import type { ChatChannel, ChatMessage, ChatService } from './ChatService'
import { ChatStore } from './ChatStore'
import { openUnsentStorage } from './unsentStorage'

const anaID = 1001
beforeEach(() => {
  currentSession.become(0)
  currentSession.become(anaID)
})

const messageOf = (index: number, requestID: string | null = null): ChatMessage => ({
  index,
  authorID: 'luis',
  body: `Message ${index}`,
  dateCreated: new Date(index * 60_000).toISOString(),
  requestID,
  transactionIDs: [],
})

type Answer = (body: string, requestID: string) => Promise<boolean>

/** A service with one channel. Its live events come only when the test sends them. */
const startedChat = async (count: number, firstAnswer?: Answer) => {
  const messages = Array.from({ length: count }, (_, index) => messageOf(index))
  const channel = (lastRead = -1): ChatChannel => ({
    uniqueName: 'family',
    members: [{ publicID: 'ana', lastRead }],
    lastMessage: messages.at(-1) ?? null,
  })
  let watcher: Parameters<ChatService['watch']>[0] = { onChange: () => {}, onReturn: () => {} }
  const told: number[] = []
  const sent: string[] = []
  // All answers are lost, until the test sets another one.
  const loseAnswer: Answer = (body, requestID) => {
    sent.push(`${body} ${requestID}`)
    return new Promise((_, reject) => setTimeout(reject, 50))
  }
  let answer = firstAnswer ?? loseAnswer
  const service: ChatService = {
    channels: async () => [channel()],
    messages: async (_, before = messages.length) => messages.slice(Math.max(0, before - 50), before),
    post: (_, body, requestID) => answer(body, requestID),
    markRead: async (_, index) => void told.push(index),
    watch: (given) => {
      watcher = given
      return () => {}
    },
  }
  const store = new ChatStore(service, 'ana', await openUnsentStorage(anaID))
  const stop = store.start()
  await expect.poll(() => store.get()?.channels.length).toBe(1)
  await store.loadOlder('family')
  return {
    store,
    stop,
    told,
    sent,
    answerWith: (next: Answer) => {
      answer = next
    },
    unsent: () => store.get()?.unsent.get('family') ?? [],
    write: (requestID: string | null = null) => messages.push(messageOf(messages.length, requestID)),
    deliver: (index: number) =>
      watcher.onChange({ ...channel(), lastMessage: messages[index] ?? null }, messages[index]),
    deliverChannel: (lastRead: number) => watcher.onChange(channel(lastRead)),
    reconnect: () => watcher.onReturn(),
    indexes: () =>
      store
        .get()
        ?.messages.get('family')
        ?.map(({ index }) => index),
  }
}

const upTo = (end: number, start = 0) => Array.from({ length: end - start }, (_, index) => start + index)

type Chat = Awaited<ReturnType<typeof startedChat>>

test.each<readonly [string, (chat: Chat) => void]>([
  ['arrive in order', ({ deliver }) => [3, 4, 5].forEach(deliver)],
  ['arrive in the wrong order', ({ deliver }) => [5, 3, 4].forEach(deliver)],
  ['arrive twice', ({ deliver }) => [3, 3, 4, 5, 5, 4].forEach(deliver)],
  ['have a gap', ({ deliver }) => deliver(5)],
  ['are missing until the connection is back', ({ reconnect }) => reconnect()],
])('each message is shown once and in order when the live events %s', async (_, happen) => {
  const chat = await startedChat(3)
  for (let count = 0; count < 3; count++) chat.write()
  happen(chat)
  await expect.poll(chat.indexes).toEqual(upTo(6))
  expect(chat.store.get()).toMatchObject({ unread: 6, channels: [{ lastMessage: { index: 5 } }] })
  chat.stop()
})

test('a conversation loads its newest messages first, and has no gap after an interruption', async () => {
  const chat = await startedChat(107)
  expect(chat.indexes()).toEqual(upTo(107, 57))
  await Promise.all([chat.store.loadOlder('family'), chat.store.loadOlder('family')])
  expect(chat.indexes()).toEqual(upTo(107, 7))
  for (let count = 0; count < 130; count++) chat.write()
  chat.reconnect()
  await expect.poll(() => chat.indexes()?.length).toBe(230)
  await chat.store.loadOlder('family')
  expect(chat.indexes()).toEqual(upTo(237))
  chat.stop()
})

test('a message that appears in the conversation counts as sent, even without an answer', async () => {
  const chat = await startedChat(1)
  const posted = chat.store.post('family', 'Hello')
  const [{ requestID } = { requestID: '' }] = chat.unsent()
  chat.write(requestID)
  chat.deliver(1)
  expect(await posted).toBe(true)
  expect(chat.unsent()).toEqual([])
  expect(chat.indexes()).toEqual([0, 1])
  chat.stop()
})

test('messages written offline are sent once, in order, and a refusal is reported', async () => {
  const chat = await startedChat(1)
  const posted = Promise.all(['One', 'Two', 'Refused'].map((body) => chat.store.post('family', body)))
  await expect.poll(() => chat.unsent().map(({ isLate }) => isLate)).toEqual([true, true, true])
  const first = `One ${chat.unsent()[0]?.requestID}`
  expect(chat.sent).toEqual([first])

  const arrived: string[] = []
  chat.answerWith(async (body, requestID) => {
    arrived.push(`${body} ${requestID}`)
    return body !== 'Refused'
  })
  chat.reconnect()
  expect(await posted).toEqual([true, true, false])
  expect(arrived).toEqual([first, expect.stringMatching('Two '), expect.stringMatching('Refused ')])
  // A message that is written right after an answer is sent too.
  expect(await chat.store.post('family', 'Three')).toBe(true)
  expect(chat.unsent()).toEqual([])
  chat.stop()
})

test('unsent messages are sent after a reload, but not for another user or after a sign-out', async () => {
  const before = await startedChat(1)
  void before.store.post('family', 'One')
  void before.store.post('family', 'Two')
  const written = before.unsent().map(({ body, requestID }) => `${body} ${requestID}`)
  before.stop()

  expect((await openUnsentStorage(1002)).kept.size).toBe(0)
  const arrived: string[] = []
  const after = await startedChat(1, async (body, requestID) => arrived.push(`${body} ${requestID}`) > 0)
  await expect.poll(after.unsent).toEqual([])
  expect(arrived).toEqual(written)

  after.answerWith(() => Promise.reject(new Error('offline')))
  void after.store.post('family', 'Three')
  expect((await openUnsentStorage(anaID)).kept.get('family')).toMatchObject([{ body: 'Three' }])
  currentSession.become(0)
  await expect.poll(() => after.unsent()[0]?.isLate).toBe(true)
  expect((await openUnsentStorage(anaID)).kept.size).toBe(0)
  after.stop()
})

test('a message that was read stays read, even if an older answer says otherwise', async () => {
  const chat = await startedChat(5)
  chat.store.markRead('family', 2)
  chat.store.markRead('family', 4)
  chat.store.markRead('family', 1)
  chat.deliverChannel(0)
  expect(chat.store.get()?.unread).toBe(0)
  await expect.poll(() => chat.told.at(-1)).toBe(4)
  // The host didn't have the read position yet.
  chat.reconnect()
  await expect.poll(() => chat.told).toEqual([2, 4, 4])
  chat.stop()
})
