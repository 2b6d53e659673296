import { isSameDay } from '../../../locale/formats/calendarDay'
import type { ChatMessage } from './ChatService'
import type { UnsentMessage } from './ChatStore'

export type ConversationRow =
  | { readonly key: string; readonly kind: 'older' }
  | { readonly key: string; readonly kind: 'day'; readonly date: Date }
  | {
      readonly key: string
      readonly kind: 'message'
      readonly message: ChatMessage
      /** The next message is by the same person on the same day. */
      readonly isFollowed: boolean
    }
  | { readonly key: string; readonly kind: 'unsent'; readonly message: UnsentMessage }

/**
 * Each day is shown above its first message. Which message is the first is only known once the one before it is loaded.
 * So visible rows don't change when older ones are added above them.
 */
export const conversationRows = (
  messages: readonly ChatMessage[] | undefined,
  unsent: readonly UnsentMessage[] = [],
): readonly ConversationRow[] => {
  const rows: ConversationRow[] = []
  const first = messages?.[0]
  if (!messages || (first && first.index > 0)) rows.push({ key: `older ${first?.index}`, kind: 'older' })
  let before: Date | null = null
  messages?.forEach((message, position) => {
    const date = new Date(message.dateCreated)
    if (before ? !isSameDay(before, date) : message.index === 0) {
      rows.push({ key: `day ${message.index}`, kind: 'day', date })
    }
    before = date
    const next = messages[position + 1]
    const isFollowed = next?.authorID === message.authorID && isSameDay(date, new Date(next.dateCreated))
    // The same key as while the message was unsent, so that it stays the same row.
    rows.push({ key: message.requestID ?? `${message.index}`, kind: 'message', message, isFollowed })
  })
  for (const message of unsent) rows.push({ key: message.requestID, kind: 'unsent', message })
  return rows
}
