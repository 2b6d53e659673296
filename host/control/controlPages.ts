import { html } from 'hono/html'
import type { Edition } from '../../editions/editions.ts'
import type { Message } from '../outbox/Outbox.ts'
import { plainPage } from '../pages/plainPage.ts'
import { fullNameOf } from '../records/findUsers.ts'
import type { Records } from '../records/Records.ts'

const pageOf = (title: string, content: unknown, script?: string) =>
  plainPage(
    title,
    html`<nav><a href="/">Wallet</a> <a href="/control">Control</a> <a href="/outbox">Outbox</a></nav>
      <h1>${title}</h1>
      ${content}`,
    script,
  )

const offline = { call: '*', effect: 'drop', always: true }

/** Each button sends its commands in order. */
const buttons: readonly (readonly [
  label: string,
  meaning: string,
  ...commands: (readonly [name: string, body: object])[],
])[] = [
  [
    'Send 20 to Ana',
    'Her brother or mother sends her money. An open wallet shows it at once.',
    ['send-money', { message: 'For lunch' }],
  ],
  [
    'Ask Ana for 20',
    'Her brother or mother requests money, which she can pay or reject.',
    ['request', { message: 'For the electricity' }],
  ],
  ["Pay Ana's request", 'The user who got her latest request pays it.', ['answer', { answer: 'accept' }]],
  [
    "Reject Ana's request",
    'The user who got her latest request rejects it and says why.',
    ['answer', { answer: 'reject', message: 'I paid you on Monday' }],
  ],
  [
    'Write to Ana',
    'The user in her latest conversation sends her a message. Only in editions with a chat.',
    ['write', {}],
  ],
  [
    'Send Ana a transfer',
    'Sends her 1,500 pesos through Western Union. In Obrin, she can receive them with the MTCN that then appears below.',
    ['send-transfer', {}],
  ],
  [
    'Go offline',
    'The answers to all calls get lost, and live connections are refused.',
    ['next', offline],
    ['sockets', { refuse: true }],
  ],
  ['Go online', 'Connects the wallet again, and ends all failures that were turned on here.', ['clear', {}]],
  [
    'Refuse the next transfer',
    'The host says that the balance is too low.',
    ['next', { call: 'POST /server/wallet/transfer/v2', effect: 'refuse:fundsUnavailable' }],
  ],
  [
    'Lose the next confirmation',
    'The next transfer moves the money, but the wallet gets no answer.',
    ['next', { call: 'PUT /server/wallet/transfer/accept', effect: 'drop' }],
  ],
  [
    'Let time run out',
    "Transactions that wait for Ana's confirmation expire, and so do codes that were sent to her. Then press Confirm.",
    ['expire', {}],
  ],
  [
    'Let mailed links run out',
    "The links that verify Ana's e-mail address expire. Then open one from the outbox.",
    ['expire-links', {}],
  ],
  [
    'Fail the next bank sign-in',
    'Plaid closes with an error after the user has signed in to a bank.',
    ['next', { call: 'POST /plaid/accounts', effect: 'fail' }],
  ],
  ['Settle bank transfers', "Completes Ana's pending deposits and withdrawals.", ['banks', {}]],
  [
    'Send bank transfers back',
    "Rejects Ana's pending deposits and withdrawals. Withdrawn money returns to the balance.",
    ['banks', { sendBack: true }],
  ],
  [
    'Go to the counter',
    'Cash that waits there is picked up, and cash for deposits and transfers is paid in.',
    ['counters', {}],
  ],
  [
    'Stay away from the counter',
    'Cash that waits there returns to the balance, and deposits there are rejected.',
    ['counters', { sendBack: true }],
  ],
  ['Fail the counters', 'Partners refuse all cash pick-ups until you press "Go online".', ['fail-cash', {}]],
  ['Fail the bills', 'Companies refuse all payments until you press "Go online".', ['fail-bills', {}]],
  [
    'Fail the card processor',
    'No money moves to or from a card until you press "Go online".',
    ['fail-cards', {}],
  ],
  [
    'Let the paycard arrive',
    'The employer sends Ana a paycard. She can activate it on the page with her paycards.',
    ['send-paycard', {}],
  ],
  [
    'Unlock bank verification',
    'Customer support lets Ana try again after three wrong amounts. The right amounts are in the outbox.',
    ['unlock-banks', {}],
  ],
  [
    'Approve the debit card',
    'Approves the card that was requested last. It is then on its way.',
    ['card', { decision: 'approve' }],
  ],
  [
    'Deliver the debit card',
    'The owner gets the card, loads money onto it and goes shopping.',
    ['card', { decision: 'deliver' }],
  ],
  ['Refuse the debit card', 'The owner can try again with other photos.', ['card', { decision: 'refuse' }]],
  ['Ask for more photos', 'The card issuer wants new photos of the ID.', ['card', { decision: 'photos' }]],
  [
    "Correct Ana's name",
    'Customer support changes it to Anabel. All her open pages show the new name.',
    ['profile', { name1: 'Anabel' }],
  ],
  [
    'Approve the documents',
    'Approves the documents that were sent last (see below). The sender can then move money.',
    ['review', { decision: 'approve' }],
  ],
  [
    'Refuse the documents',
    'The sender must send them again. In Obrin, this applies to Ana if nobody has sent any.',
    ['review', { decision: 'refuse' }],
  ],
  [
    'Ask for another ID',
    'The ID that was sent last is blurred, and the sender must send another one.',
    ['review', { decision: 'another-id' }],
  ],
  ["Lock Ana's account", 'Puts her account under review. All her open pages say so.', ['lock', {}]],
  ["Release Ana's account", 'Ends the review.', ['lock', { release: true }]],
  ['Ask for a newer version', 'The client says that it is out of date.', ['version', { minimum: '99.0.0' }]],
  ['Add 1,000 transactions', 'To try the wallet with long lists.', ['transactions', { count: 1000 }]],
  [
    'Add 5,000 messages',
    'Adds a year of chat between Ana and Rosa. Only in Tolvana.',
    ['messages', { from: 'rosa@example.com', count: 5000 }],
  ],
  [
    'Add every kind of transaction',
    'To see how each looks in the list and as a receipt. Sign in after this.',
    ['every-kind', {}],
  ],
  ['Reset', 'Signs everyone out and brings back the first data.', ['reset', {}]],
]

/** The documents that wait for the reviewer. */
const documentsOf = ({ metadata }: Edition, { sentDocuments, users }: Records) =>
  [...sentDocuments].flatMap(([userID, documents]) => {
    const user = users.get(userID)
    if (user?.appID !== metadata.appId) return []
    return Object.values(documents).map(
      ({ card, pictures }) =>
        html`<article>
          <h2>${fullNameOf(user)}</h2>
          <p class="about">${card && [card.type, card.number, card.expires].filter(Boolean).join(', ')}</p>
          ${pictures.map((picture) => html`<img src="${picture}" alt="">`)}
        </article>`,
    )
  })

export const controlPage = (edition: Edition, records: Records) =>
  pageOf(
    `${edition.metadata.appDisplayName}: control`,
    html`<p>Try the wallet as Ana in another window. Here you play everyone else: other users, banks and partners.</p>
      <ul>
        ${buttons.map(
          ([label, meaning, ...commands]) =>
            html`<li><button type="button" data-commands="${JSON.stringify(commands)}">${label}</button> ${meaning}</li>`,
        )}
      </ul>
      <p role="status"></p>
      ${documentsOf(edition, records)}`,
    '/control/control.js',
  )

const linked = (text: string) =>
  text
    .split(/(https?:\/\/\S+)/)
    .map((part, index) => (index % 2 ? html`<a href="${part}">${part}</a>` : part))

export const outboxPage = (messages: readonly Message[]) =>
  pageOf(
    'Outbox',
    messages.length === 0
      ? html`<p>No messages yet. E-mails and text messages to users appear here.</p>`
      : messages.map(
          ({ body, edition, kind, sentAt, subject, to }) =>
            html`<article>
              <h2>${subject || 'Text message'}</h2>
              <p class="about">${kind === 'email' ? 'E-mail' : 'SMS'} to ${to}, ${edition}, ${new Date(sentAt).toLocaleTimeString('en-US')}</p>
              <p class="body">${linked(body)}</p>
            </article>`,
        ),
  )
