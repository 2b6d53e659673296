import { randomUUID } from 'node:crypto'
import type { ChatChannel, ChatMessage } from '../../contract/generated/schema.ts'

const pageSize = 50

type Draft = Pick<ChatMessage, 'authorID' | 'body'> & Partial<ChatMessage>

/** All conversations. Users are named by their `publicID`, and find only the conversations in which they take part. */
export class Chats {
  readonly #messages = new Map<string, ChatMessage[]>()
  /** The last index that each member has read, by channel. */
  readonly #positions = new Map<string, Map<string, number>>()

  /** Returns the conversation between two users. There is only one, whichever of them opens it. */
  between(publicIDs: readonly [string, string]) {
    const known = [...this.#positions].find(([, positions]) => publicIDs.every((id) => positions.has(id)))
    if (known) return known[0]
    const name = randomUUID()
    this.#messages.set(name, [])
    this.#positions.set(name, new Map(publicIDs.map((id) => [id, -1])))
    return name
  }

  has(name: string, publicID: string) {
    return this.#positions.get(name)?.has(publicID) ?? false
  }

  channel(name: string): ChatChannel {
    return {
      __typename: 'ChatChannel',
      uniqueName: name,
      members: [...(this.#positions.get(name) ?? [])].map(([publicID, lastRead]) => ({
        __typename: 'ChatMember',
        publicID,
        lastRead,
      })),
      lastMessage: this.#messages.get(name)?.at(-1) ?? null,
    }
  }

  channelsOf(publicID: string) {
    return [...this.#positions.keys()]
      .filter((name) => this.has(name, publicID))
      .map((name) => this.channel(name))
  }

  page(name: string, before = Number.POSITIVE_INFINITY) {
    const messages = this.#messages.get(name) ?? []
    const end = Math.max(0, Math.min(before, messages.length))
    return messages.slice(Math.max(0, end - pageSize), end)
  }

  /** Adds a message. Its author has then read all earlier ones. */
  add(name: string, draft: Draft): ChatMessage {
    const messages = this.#messages.get(name) ?? []
    const message: ChatMessage = {
      __typename: 'ChatMessage',
      index: messages.length,
      dateCreated: new Date().toISOString(),
      requestID: null,
      transactionIDs: [],
      ...draft,
    }
    messages.push(message)
    this.read(name, draft.authorID, message.index)
    return message
  }

  withRequestID(name: string, authorID: string, requestID: string) {
    return this.#messages
      .get(name)
      ?.findLast((message) => message.requestID === requestID && message.authorID === authorID)
  }

  /** Moves a member's position forward, never back. Returns whether it has moved. */
  read(name: string, publicID: string, index: number) {
    const positions = this.#positions.get(name)
    const last = (this.#messages.get(name)?.length ?? 0) - 1
    const known = positions?.get(publicID) ?? last
    if (Math.min(index, last) <= known) return false
    positions?.set(publicID, Math.min(index, last))
    return true
  }
}
