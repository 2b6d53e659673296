/** People are identified by their `publicID`. */
export interface ChatMessage {
  /** 0 for the first message of its channel, then without gaps. */
  readonly index: number
  readonly authorID: string
  /** May be empty if the message is about a transaction. */
  readonly body: string
  readonly dateCreated: string
  /** By this id, the author's client recognises a message whose answer was lost. */
  readonly requestID: string | null
  /** The transactions that the message is about. Each side has its own, and `useChatLookup` finds the user's. */
  readonly transactionIDs: readonly number[]
}

export interface ChatChannel {
  readonly uniqueName: string
  readonly members: readonly {
    readonly publicID: string
    /** The index of the last message that this member has read; -1 before the first. */
    readonly lastRead: number
  }[]
  readonly lastMessage: ChatMessage | null
}

interface Watcher {
  readonly onChange: (channel: ChatChannel, added?: ChatMessage | null) => void
  /** The connection is back; changes may have been missed. */
  readonly onReturn: () => void
}

/** The service that stores the conversations. Each call rejects if it fails or if no answer comes. */
export interface ChatService {
  readonly channels: () => Promise<readonly ChatChannel[]>
  /** The 50 messages before the index `before`, or the newest 50. The oldest comes first. */
  readonly messages: (channel: string, before?: number) => Promise<readonly ChatMessage[]>
  /**
   * Adds a message once, however often it is called with the same `requestID`. `isLate` means that it was tried before.
   * Resolves to false if the message is refused.
   */
  readonly post: (channel: string, body: string, requestID: string, isLate: boolean) => Promise<boolean>
  readonly markRead: (channel: string, index: number) => Promise<void>
  /** Reports all changes, including the user's own, until the returned function is called. */
  readonly watch: (watcher: Watcher) => () => void
}
