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
    'Her brother or mother sends money; watch it arrive.',
    ['send-money', { message: 'For lunch' }],
  ],
  [
    'Ask Ana for 20',
    'Her brother or mother asks for money; accept or reject it.',
    ['request', { message: 'For the electricity' }],
  ],
  ["Pay Ana's request", 'Whoever she has asked last accepts.', ['answer', { answer: 'accept' }]],
  [
    "Reject Ana's request",
    'Whoever she has asked last says no, and why.',
    ['answer', { answer: 'reject', message: 'I paid you on Monday' }],
  ],
  [
    'Write to Ana',
    'Whoever she has talked to last writes or answers, in the editions with a chat.',
    ['write', {}],
  ],
  [
    'Send Ana a transfer',
    'Somebody sends 1,500 pesos through Western Union. In Obrin she takes them in with the MTCN that shows below.',
    ['send-transfer', {}],
  ],
  [
    'Go offline',
    'Every call loses its answer and no live connection opens.',
    ['next', offline],
    ['sockets', { refuse: true }],
  ],
  ['Go online', 'Ends everything that was ordered here.', ['clear', {}]],
  [
    'Refuse the next transfer',
    'As if there were not enough money.',
    ['next', { call: 'POST /server/wallet/transfer/v2', effect: 'refuse:fundsUnavailable' }],
  ],
  [
    'Lose the next confirmation',
    'The money moves, but the answer gets lost.',
    ['next', { call: 'PUT /server/wallet/transfer/accept', effect: 'drop' }],
  ],
  [
    'Let time run out',
    'What waits for a confirmation has waited more than five minutes, and so have codes. Press Confirm then.',
    ['expire', {}],
  ],
  ['Let mailed links run out', "Those that prove Ana's e-mail address; open one then.", ['expire-links', {}]],
  [
    'Fail the next bank sign-in',
    'Plaid ends with an error once its user has signed in at a bank.',
    ['next', { call: 'POST /plaid/accounts', effect: 'fail' }],
  ],
  ['Settle bank transfers', 'Deposits arrive; withdrawals have reached the bank.', ['banks', {}]],
  [
    'Send bank transfers back',
    'Deposits and withdrawals on their way are rejected; money that has left returns.',
    ['banks', { sendBack: true }],
  ],
  [
    'Go to the counter',
    'Cash that waits there is paid out, and cash for a deposit or a transfer handed in.',
    ['counters', {}],
  ],
  [
    'Stay away from the counter',
    'Cash that nobody picked up returns to the balance; deposits there are rejected.',
    ['counters', { sendBack: true }],
  ],
  ['Fail the counters', 'Partners refuse every cash pick-up until you go online.', ['fail-cash', {}]],
  ['Fail the bills', 'Companies refuse every payment until you go online.', ['fail-bills', {}]],
  ['Fail the card processor', 'No money moves to or from a card until you go online.', ['fail-cards', {}]],
  [
    'Let the paycard arrive',
    'The employer has sent it; it waits under the paycards to be activated.',
    ['send-paycard', {}],
  ],
  [
    'Unlock bank verification',
    'Customer support grants new tries after three wrong amounts. The right ones are in the outbox.',
    ['unlock-banks', {}],
  ],
  [
    'Approve the debit card',
    'The one that was asked for last; it is on its way.',
    ['card', { decision: 'approve' }],
  ],
  ['Deliver the debit card', 'Its owner loads it and goes shopping.', ['card', { decision: 'deliver' }]],
  ['Refuse the debit card', 'Its owner can try again with other photos.', ['card', { decision: 'refuse' }]],
  ['Ask for more photos', 'The issuer wants to see the ID again.', ['card', { decision: 'photos' }]],
  [
    "Correct Ana's name",
    'Customer support changes it to Anabel; each of her windows follows.',
    ['profile', { name1: 'Anabel' }],
  ],
  [
    'Approve the documents',
    'Those that were sent last, shown below. Their sender can move money from then on.',
    ['review', { decision: 'approve' }],
  ],
  [
    'Refuse the documents',
    'The account waits for approval again. Without any, this closes that of Ana in Obrin.',
    ['review', { decision: 'refuse' }],
  ],
  ['Ask for another ID', 'The one that was sent last is blurred.', ['review', { decision: 'another-id' }]],
  ["Lock Ana's account", 'It comes under review; each of her windows says so.', ['lock', {}]],
  ["Release Ana's account", 'The review is over.', ['lock', { release: true }]],
  ['Ask for a newer version', 'The client says that it is out of date.', ['version', { minimum: '99.0.0' }]],
  ['Add 1,000 transactions', 'For long lists.', ['transactions', { count: 1000 }]],
  [
    'Add 5,000 messages',
    'Rosa and Ana have written to each other for a year. In Tolvana only.',
    ['messages', { from: 'rosa@example.com', count: 5000 }],
  ],
  ['Add every kind of transaction', 'To see each row and receipt. Sign in afterwards.', ['every-kind', {}]],
  ['Reset', 'Signs everyone out and starts again with the first data.', ['reset', {}]],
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
    html`<p>Play the part of everyone else while you try the wallet in another window.</p>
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
      ? html`<p>Nothing was sent yet. E-mails and text messages to users appear here.</p>`
      : messages.map(
          ({ body, edition, kind, sentAt, subject, to }) =>
            html`<article>
              <h2>${subject || 'Text message'}</h2>
              <p class="about">${kind === 'email' ? 'E-mail' : 'SMS'} to ${to}, ${edition}, ${new Date(sentAt).toLocaleTimeString('en-US')}</p>
              <p class="body">${linked(body)}</p>
            </article>`,
        ),
  )
