import { TRANS_STATE } from '../../contract/enumerations.ts'
import type { Records, UserRecord } from '../records/Records.ts'

const minute = 60_000

interface Conversation {
  readonly with: 'mother' | 'brother' | 'friend'
  /** How many minutes ago the last message was written. */
  readonly age: number
  /** How many messages the demo user has not read yet. */
  readonly unread: number
  /** Messages from the demo user begin with ">". The one with "$" is about her latest transfer to the other person. */
  readonly texts: readonly string[]
}

const conversations: readonly Conversation[] = [
  {
    with: 'brother',
    age: 12,
    unread: 2,
    texts: [
      '> Did you call Mom today?',
      'Yes, this morning. Her knee is better and she walked to the market',
      '> Thank God 🙏',
      '> Are you free on Saturday? I have to carry the washing machine upstairs',
      'The heavy one? 😅',
      '> I pay with tacos',
      'Then I am free',
      'What time? I work until two',
    ],
  },
  {
    with: 'mother',
    age: 26 * 60,
    unread: 0,
    texts: [
      'Mija, la luz llegó más cara este mes',
      '> ¿Cuánto fue, mamá?',
      'Casi el doble. Ya le dije al señor que revise el medidor',
      '> No te preocupes, hoy te mando',
      '> $Para la casa',
      'Ya me llegó. Dios te bendiga, mi niña ❤️',
    ],
  },
  {
    with: 'friend',
    age: 6 * 24 * 60,
    unread: 0,
    texts: [
      'Did they tell you about the extra shift on Sunday?',
      '> No! Who do I ask?',
      'Marta, before Friday',
    ],
  },
]

type People = Readonly<Record<'demo' | Conversation['with'], number>>

/** Adds the conversations of the demo user with her family and a friend. */
export const addConversations = (records: Records, people: People) => {
  const userOf = (id: number) => records.users.get(id) as UserRecord
  const demo = userOf(people.demo)
  for (const { age, texts, unread, with: role } of conversations) {
    const other = userOf(people[role])
    const name = records.chats.between([demo.publicID, other.publicID])
    texts.forEach((text, index) => {
      const [, isOwn, isMoney, body = ''] = /^(> )?(\$)?(.*)$/.exec(text) ?? []
      const date = Date.now() - (age + (texts.length - 1 - index) * 3) * minute
      records.chats.add(name, {
        authorID: (isOwn ? demo : other).publicID,
        body,
        dateCreated: new Date(date).toISOString(),
        transactionIDs: isMoney ? latestTransfer(records, demo.id, other.id) : [],
      })
    })
    records.chats.read(name, demo.publicID, texts.length - 1 - unread)
    if (unread === 0) records.chats.read(name, other.publicID, texts.length - 1)
  }
}

/** The ids of both sides of the latest transfer. */
const latestTransfer = (records: Records, from: number, to: number) => {
  const sent = records
    .transactionsOf(from)
    .find(
      ({ cents, counterpartyID, transStateID }) =>
        counterpartyID === to && cents < 0 && transStateID === TRANS_STATE.COMPLETE,
    )
  return sent ? [sent.transID, ...(sent.partnerTransactionID ? [sent.partnerTransactionID] : [])] : []
}
