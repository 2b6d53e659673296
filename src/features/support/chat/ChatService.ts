/** People are named by their `publicID`. */
export interface ChatMessage {
  /** 0 for the first of its channel, then without gaps. */
  readonly index: number
  readonly authorID: string
  /** May be empty when a transaction says it all. */
  readonly body: string
  readonly dateCreated: string
  /** By which its author recognises a message whose answer got lost. */
  readonly requestID: string | null
  /** The money that it speaks of, as both sides have it: `useChatLookup` finds the user's own. */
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

/** Whoever carries the conversations. Every call rejects when it fails or nobody answers. */
export interface ChatService {
  readonly channels: () => Promise<readonly ChatChannel[]>
  /** The 50 before the index `before`, or the newest; oldest first. */
  readonly messages: (channel: string, before?: number) => Promise<readonly ChatMessage[]>
  /**
   * However often it is asked for with one `requestID`, the message is there once. `isLate` when it was tried before.
   * False when it is refused.
   */
  readonly post: (channel: string, body: string, requestID: string, isLate: boolean) => Promise<boolean>
  readonly markRead: (channel: string, index: number) => Promise<void>
  /** Tells all changes, the user's own included, until the returned function is called. */
  readonly watch: (watcher: Watcher) => () => void
}
