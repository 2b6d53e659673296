import { Store } from '../../../core/services/Store'
import type { ChatChannel, ChatMessage, ChatService } from './ChatService'

/** A message from the user that the service hasn't confirmed yet. */
export interface UnsentMessage {
  readonly body: string
  readonly requestID: string
  /** An attempt has failed, and the message waits for the network. */
  readonly isLate: boolean
}

interface ChatState {
  /** The channel with the newest message comes first. */
  readonly channels: readonly ChatChannel[]
  /** By channel, oldest first and without gaps. Has no entry for channels that the user hasn't opened. */
  readonly messages: ReadonlyMap<string, readonly ChatMessage[]>
  /** By channel, in the order in which they were written. */
  readonly unsent: ReadonlyMap<string, readonly UnsentMessage[]>
  /** The number of unread messages in all channels. */
  readonly unread: number
}

/** Keeps unsent messages until they are sent, as far as the device allows. */
export interface UnsentStorage {
  /** The messages that were still unsent at the end of an earlier visit. */
  readonly kept: ChatState['unsent']
  readonly write: (unsent: ChatState['unsent']) => void
}

const retryDelay = 5000

const makeArrival = () => {
  let settle: (isThere: boolean) => void = () => {}
  const isThere = new Promise<boolean>((resolve) => {
    settle = resolve
  })
  return { isThere, settle }
}

const succeeds = (run: Promise<unknown>) =>
  run.then(
    () => true,
    () => false,
  )

const lastIndexOf = (messages: readonly ChatMessage[] = []) => messages.at(-1)?.index ?? -1

export const lastReadOf = (channel: ChatChannel | undefined, publicID: string) =>
  channel?.members.find((member) => member.publicID === publicID)?.lastRead ?? -1

export const unreadIn = (channel: ChatChannel, publicID: string) =>
  Math.max(0, (channel.lastMessage?.index ?? -1) - lastReadOf(channel, publicID))

/**
 * Combines two states of a channel, whichever came first. Indexes and read positions only rise, so the higher ones
 * count.
 */
const merged = (known: ChatChannel | undefined, arriving: ChatChannel): ChatChannel => {
  if (!known) return arriving
  const isKnownNewer = (known.lastMessage?.index ?? -1) > (arriving.lastMessage?.index ?? -1)
  return {
    ...arriving,
    lastMessage: isKnownNewer ? known.lastMessage : arriving.lastMessage,
    members: arriving.members.map((member) => ({
      ...member,
      lastRead: Math.max(member.lastRead, lastReadOf(known, member.publicID)),
    })),
  }
}

const dateOf = ({ lastMessage }: ChatChannel) => Date.parse(lastMessage?.dateCreated ?? '') || 0

/** The text that the user is writing in a conversation. */
export class Draft extends Store<string> {
  write = (text: string) => this.set(text)

  get isChanged() {
    return this.get() !== ''
  }
}

/** All conversations of a user, shared by all screens. Null until the channels are loaded. */
export class ChatStore extends Store<ChatState | null> {
  readonly #service: ChatService
  readonly #ownID: string
  readonly #channels = new Map<string, ChatChannel>()
  readonly #messages = new Map<string, readonly ChatMessage[]>()
  /** The running calls, by purpose and channel, so that the same call never runs twice at once. */
  readonly #running = new Map<string, Promise<boolean>>()
  readonly #unsent: Map<string, readonly UnsentMessage[]>
  readonly #storage: UnsentStorage
  readonly #drafts = new Map<string, Draft>()
  /** By `requestID`: whether an unsent message has arrived, as soon as this is known. */
  readonly #arrivals = new Map<string, ReturnType<typeof makeArrival>>()
  /** The channels whose unsent messages are being sent. */
  readonly #sending = new Set<string>()
  #areChannelsRead = false
  #retry: ReturnType<typeof setTimeout> | undefined
  #isOver = false

  constructor(service: ChatService, ownID: string, storage: UnsentStorage) {
    super(null)
    this.#storage = storage
    this.#unsent = new Map(storage.kept)
    for (const { requestID } of [...this.#unsent.values()].flat()) {
      this.#arrivals.set(requestID, makeArrival())
    }
    this.#service = service
    this.#ownID = ownID
  }

  start() {
    const stop = this.#service.watch({ onChange: this.#take, onReturn: this.#refresh })
    this.#refresh()
    return () => {
      this.#isOver = true
      clearTimeout(this.#retry)
      stop()
    }
  }

  /** The draft is kept while the user looks something up on another page. */
  draftIn = (name: string) => {
    const draft = this.#drafts.get(name) ?? new Draft('')
    this.#drafts.set(name, draft)
    return draft
  }

  /**
   * Sends the message after those written before it, as soon as there is a network. Returns whether it has arrived:
   * false if the service refuses it.
   */
  post = (name: string, body: string) => {
    const message = { body, requestID: crypto.randomUUID(), isLate: false }
    const arrival = makeArrival()
    this.#arrivals.set(message.requestID, arrival)
    this.#setUnsent(name, [...this.#unsentIn(name), message])
    this.#publish()
    void this.#sendAll(name)
    return arrival.isThere
  }

  /** The user has seen the message with this index, and all before it. */
  markRead = (name: string, index: number) => {
    const channel = this.#channels.get(name)
    if (!channel || index <= lastReadOf(channel, this.#ownID)) return
    const members = channel.members.map((member) =>
      member.publicID === this.#ownID ? { ...member, lastRead: index } : member,
    )
    this.#channels.set(name, { ...channel, members })
    this.#publish()
    void this.#tellRead(name)
  }

  /**
   * Loads the newest messages of a conversation, and with each further call the page before. Returns whether this
   * worked.
   */
  loadOlder = (name: string) =>
    this.#once(`older ${name}`, async () => {
      // The conversation may have been opened a moment ago, and be missing in the list.
      if (!this.#channels.has(name)) await this.#readChannels()
      const first = this.#messages.get(name)?.[0]
      if (first?.index !== 0) this.#join(name, await this.#service.messages(name, first?.index))
    })

  #once(purpose: string, act: () => Promise<void>) {
    const running = this.#running.get(purpose) ?? succeeds(act()).finally(() => this.#running.delete(purpose))
    this.#running.set(purpose, running)
    return running
  }

  /** Reloads what may have changed without an event, and repeats this until it works. */
  #refresh = () => this.#insist('channels', () => this.#readChannels())

  async #insist(purpose: string, act: () => Promise<void>) {
    if (!(await this.#once(purpose, act))) this.#retryLater()
  }

  #retryLater() {
    if (this.#isOver) return
    clearTimeout(this.#retry)
    this.#retry = setTimeout(this.#refresh, retryDelay)
  }

  async #readChannels() {
    for (const channel of await this.#service.channels()) {
      const { uniqueName } = channel
      const known = merged(this.#channels.get(uniqueName), channel)
      this.#channels.set(uniqueName, known)
      if (lastReadOf(known, this.#ownID) > lastReadOf(channel, this.#ownID)) void this.#tellRead(uniqueName)
    }
    this.#areChannelsRead = true
    this.#publish()
    for (const name of this.#messages.keys()) void this.#catchUp(name)
    for (const name of this.#unsent.keys()) void this.#sendAll(name)
  }

  #take = (channel: ChatChannel, added?: ChatMessage | null) => {
    const { uniqueName } = channel
    this.#channels.set(uniqueName, merged(this.#channels.get(uniqueName), channel))
    if (added) this.#settle(uniqueName, added.requestID, true)
    const loaded = this.#messages.get(uniqueName)
    if (added && loaded && added.index === lastIndexOf(loaded) + 1) this.#join(uniqueName, [added])
    else this.#publish()
    // A user who writes has read the messages before.
    if (added?.authorID === this.#ownID) this.markRead(uniqueName, added.index)
    void this.#catchUp(uniqueName)
  }

  /** Loads the messages between the last loaded one and the newest one. */
  async #catchUp(name: string) {
    const newest = () => this.#channels.get(name)?.lastMessage?.index ?? -1
    const last = () => lastIndexOf(this.#messages.get(name))
    if (!this.#messages.has(name) || newest() <= last()) return
    await this.#insist(`newer ${name}`, async () => {
      while (newest() > last()) {
        const end = last()
        let page = await this.#service.messages(name)
        let missing = page
        while (page[0] && page[0].index > end + 1) {
          page = await this.#service.messages(name, page[0].index)
          missing = [...page, ...missing]
        }
        // The newest message was deleted.
        if (lastIndexOf(missing) <= end) return
        this.#join(name, missing)
      }
    })
  }

  /** Sends one call after the other, each with the latest position. */
  async #tellRead(name: string) {
    const position = () => lastReadOf(this.#channels.get(name), this.#ownID)
    await this.#insist(`read ${name}`, async () => {
      let told = -1
      while (position() > told) {
        told = position()
        await this.#service.markRead(name, told)
      }
    })
  }

  #unsentIn(name: string) {
    return this.#unsent.get(name) ?? []
  }

  #setUnsent(name: string, unsent: readonly UnsentMessage[]) {
    this.#unsent.set(name, unsent)
    this.#storage.write(this.#unsent)
  }

  async #sendAll(name: string) {
    if (this.#sending.has(name)) return
    this.#sending.add(name)
    for (let [next] = this.#unsentIn(name); next && !this.#isOver; [next] = this.#unsentIn(name)) {
      const { body, isLate, requestID } = next
      const answered = this.#service.post(name, body, requestID, isLate).catch(() => null)
      // The message may arrive before its answer, and the answer may be lost.
      const isThere = await Promise.race([this.#arrivals.get(requestID)?.isThere ?? true, answered])
      if (isThere === null) {
        const late = (message: UnsentMessage) => ({ ...message, isLate: true })
        this.#setUnsent(name, this.#unsentIn(name).map(late))
        this.#retryLater()
        break
      }
      this.#settle(name, requestID, isThere)
    }
    this.#sending.delete(name)
    this.#publish()
  }

  #settle(name: string, requestID: string | null, isThere: boolean) {
    const arrival = this.#arrivals.get(requestID ?? '')
    if (!requestID || !arrival) return
    this.#arrivals.delete(requestID)
    const unsent = this.#unsentIn(name).filter((message) => message.requestID !== requestID)
    this.#setUnsent(name, unsent)
    arrival.settle(isThere)
  }

  #join(name: string, arriving: readonly ChatMessage[]) {
    const all = [...(this.#messages.get(name) ?? []), ...arriving]
    const joined = [...new Map(all.map((message) => [message.index, message])).values()]
    this.#messages.set(
      name,
      joined.sort((a, b) => a.index - b.index),
    )
    for (const { requestID } of arriving) this.#settle(name, requestID, true)
    this.#publish()
    void this.#catchUp(name)
  }

  #publish() {
    if (!this.#areChannelsRead) return
    const channels = [...this.#channels.values()].sort((a, b) => dateOf(b) - dateOf(a))
    const unread = channels.reduce((sum, channel) => sum + unreadIn(channel, this.#ownID), 0)
    this.set({ channels, messages: new Map(this.#messages), unread, unsent: new Map(this.#unsent) })
  }
}
