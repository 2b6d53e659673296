import { expect, test } from 'vitest'
import { refusalOf, startTestHost } from './startTestHost.ts'
import type { TestClient } from './TestClient.ts'

const { parts, signedIn } = startTestHost()

const publicIDOf = (client: TestClient) => parts().records.users.get(client.userID)?.publicID ?? ''

/** Ana, her brother Luis, and Teresa, with whom Luis doesn't talk yet. */
const people = async () => {
  const [ana, luis, teresa] = await Promise.all([
    signedIn(),
    signedIn('luis@example.com'),
    signedIn('teresa@example.com'),
  ])
  const channel = parts().records.chats.between([publicIDOf(ana), publicIDOf(luis)])
  return { ana, luis, teresa, channel }
}

test('only members of a conversation can read it, write in it and see the other members', async () => {
  const { ana, channel, luis, teresa } = await people()
  const message = { body: 'Hello', channel, requestID: 'one' }
  const lookUp = { transactionIds: [], userPublicIds: [publicIDOf(ana), publicIDOf(luis)] }

  expect(await luis.run('ChatMessages', { channel })).toHaveLength(8)
  expect(await luis.run('ChatLookup', lookUp)).toMatchObject({
    result: { users: [{ name: ['Ana', 'Lucía', 'Morales'] }, {}] },
  })
  expect(refusalOf(await luis.run('PostChatMessage', { ...message, userId: luis.userID }))).toBe(null)

  expect(await teresa.run('ChatMessages', { channel })).toBe(null)
  expect(await teresa.run('ChatLookup', lookUp)).toMatchObject({
    result: { users: [{ publicID: publicIDOf(ana) }] },
  })
  const userId = teresa.userID
  expect(refusalOf(await teresa.run('PostChatMessage', { ...message, userId }))).toBe('channel')
  expect(refusalOf(await teresa.run('MarkChatRead', { channel, index: 3, userId }))).toBe('channel')
  const names = ((await teresa.run('ChatChannels')) as { uniqueName: string }[]).map(
    ({ uniqueName }) => uniqueName,
  )
  expect(names).not.toContain(channel)
})

test("after another user has signed in, the first user's unsent message is refused", async () => {
  const { ana, channel, luis } = await people()
  const leftBehind = { body: 'Hello', channel, requestID: 'one', userId: ana.userID }
  expect(refusalOf(await luis.run('PostChatMessage', leftBehind))).toBe('userId')
})

test('a repeated message is stored once, and messages that were read stay read', async () => {
  const { ana, channel, luis } = await people()
  const message = { body: 'Hello', channel, requestID: 'one', userId: luis.userID }
  const [first, again] = [
    await luis.run('PostChatMessage', message),
    await luis.run('PostChatMessage', message),
  ]
  expect(again).toEqual(first)
  expect(first).toMatchObject({ change: { added: { index: 8, body: 'Hello' } } })

  await ana.run('MarkChatRead', { channel, index: 99, userId: ana.userID })
  await ana.run('MarkChatRead', { channel, index: 2, userId: ana.userID })
  const channels = (await ana.run('ChatChannels')) as { uniqueName: string }[]
  expect(channels.find(({ uniqueName }) => uniqueName === channel)).toMatchObject({
    members: [{ lastRead: 8 }, { lastRead: 8 }],
  })
})

test("two users have one conversation, and can't open one for others or across editions", async () => {
  const { ana, channel, luis, teresa } = await people()
  const open = (client: TestClient, ...publicIDs: string[]) =>
    client.run('CreateTwilioChatChannel', { publicIDs })
  expect(await open(luis, publicIDOf(luis), publicIDOf(ana))).toMatchObject({
    result: { channelUniqueName: channel },
  })

  const stranger = [...parts().records.users.values()].find(({ appID }) => appID !== 1)?.publicID ?? ''
  for (const pair of [
    [publicIDOf(ana), publicIDOf(teresa)],
    [publicIDOf(luis), publicIDOf(luis)],
    [publicIDOf(luis), stranger],
    [publicIDOf(luis)],
  ]) {
    expect(refusalOf(await open(luis, ...pair))).toBe('publicIDs')
  }
})

test('sender and recipient each see their own side of a transfer, and other users see nothing', async () => {
  const { ana, luis } = await people()
  const carmen = await signedIn('carmen@example.com')
  const { chats } = parts().records
  const channel = chats.between([publicIDOf(ana), publicIDOf(carmen)])
  const transactionIds = chats.page(channel).flatMap(({ transactionIDs }) => transactionIDs)
  const found = async (client: TestClient) =>
    (
      (await client.run('ChatLookup', { transactionIds, userPublicIds: [] })) as {
        result: { transactions: { transferredAmount: { value: number } }[] }
      }
    ).result.transactions.map(({ transferredAmount }) => Math.sign(transferredAmount.value))
  expect([await found(ana), await found(carmen), await found(luis)]).toEqual([[-1], [1], []])
})

test('a search for a user to chat with finds the account in the same edition', async () => {
  const [ana, rosa] = [await signedIn(), await signedIn('rosa@example.com')]
  const query = { handle: 'rosa@example.com', sessionUserId: ana.userID }
  const { body } = await ana.send('GET', '/server/user/find', { query })
  expect(body).toEqual({ user: { appID: 1, publicID: publicIDOf(rosa), userID: rosa.userID } })
})
