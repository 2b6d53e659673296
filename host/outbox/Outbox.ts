import { IntlMessageFormat } from 'intl-messageformat'
import { languageOf } from '../../contract/languages.ts'
import type { MailId, MessageId, SmsId } from '../../contract/MessageId.ts'
import { type Edition, editions } from '../../editions/editions.ts'
import { cashMailIdOverrides, lawFirmMailIdOverrides } from '../../editions/idOverrides.ts'
import { readCatalogue } from '../../scripts/messageTexts.ts'
import { textIn } from '../../scripts/textIn.ts'
import { formatMoney } from '../../src/locale/formats/formatMoney.ts'
import { formattingLocaleOf } from '../../src/locale/formats/formattingLocaleOf.ts'
import { negotiateLocale } from '../../src/locale/locales/negotiateLocale.ts'
import { isProved } from '../records/findUsers.ts'
import type { UserRecord } from '../records/Records.ts'

export interface Message {
  readonly edition: string
  readonly kind: 'email' | 'text'
  readonly to: string
  readonly subject: string
  readonly body: string
  readonly sentAt: number
}

interface Addressee {
  readonly edition: Edition
  /** An e-mail address, or a phone number with its calling code. */
  readonly to: string
  /** Language tags in order of preference. */
  readonly locales?: readonly string[]
  /** The reader's country, which decides how amounts are written. */
  readonly countryCode?: string
}

interface HelpTicket {
  readonly title: string
  readonly description: string
}

interface Money {
  readonly cents: number
  readonly currencyCode: string
}

/** Something that has a name in the client, such as an account. */
interface Named {
  readonly textID: MessageId
}

/**
 * Amounts are written in the reader's format and without a minus sign, because the texts say who pays. If there is a
 * `fee`, the mail ends with the `fee` and the `total`.
 */
type Values = Readonly<Record<string, string | number | Money | Named>>

const hasFee = ({ fee }: Values) => typeof fee === 'object' && 'cents' in fee && fee.cents !== 0

const mailIdOverridesOf = ({ metadata }: Edition): Readonly<Partial<Record<string, string>>> => {
  if (metadata.accountsOpenedBy === 'lawFirm') return lawFirmMailIdOverrides
  return metadata.hasOnlyCash ? cashMailIdOverrides : {}
}

/** Keeps the e-mails and text messages that a real host would send. */
export class Outbox {
  readonly #texts = { ...readCatalogue('app'), ...readCatalogue('host') }
  #messages: readonly Message[] = []

  /** Newest first. */
  messages() {
    return this.#messages
  }

  clear() {
    this.#messages = []
  }

  /**
   * `id` stands for the texts "Email_Subject_ID" and "Email_ID". A long e-mail has several parts, "Email_Body_ID.PART".
   */
  email(addressee: Addressee, id: MailId, values: Values = {}) {
    const textOf = (textID: string) => this.#textOf(addressee, textID, values)
    const parts = Object.keys(this.#texts).filter((textID) => textID.startsWith(`Email_Body_${id}.`))
    const body = [
      ...(parts.length > 0 ? parts : [`Email_${id}`]),
      ...(hasFee(values) ? ['Email_Fee_And_Total'] : []),
    ]
      .map(textOf)
      .join('\n\n')
    const footer = ['Email_From_Support', 'Email_Address_Line_1', 'Email_Address_Line_2'].map(textOf)
    this.#keep(addressee, 'email', textOf(`Email_Subject_${id}`), `${body}\n\n${footer.join('\n')}`)
  }

  /** `id` stands for the text "sms.ID". */
  text(addressee: Addressee, id: SmsId, values: Values = {}) {
    this.#keep(addressee, 'text', '', this.#textOf(addressee, `sms.${id}`, values))
  }

  /** Sends what a user has written to customer support. */
  ticket(edition: Edition, { id, name, profiles }: UserRecord, ticket: HelpTicket) {
    const { email, phone } = profiles.local
    const writer = [...name.filter(Boolean), email.value || phone.value, `user ${id}`].join(' ')
    const to = edition.metadata.appSettings.SUPPORT_EMAIL ?? ''
    this.#keep({ edition, to }, 'email', ticket.title, `${ticket.description}\n\n${writer}`)
  }

  #keep({ edition, to }: Addressee, kind: Message['kind'], subject: string, body: string) {
    this.#messages = [
      { edition: edition.name, kind, to, subject, body, sentAt: Date.now() },
      ...this.#messages,
    ]
  }

  #textOf(addressee: Addressee, id: string, values: Values): string {
    const { countryCode, edition, locales } = addressee
    const row = this.#texts[mailIdOverridesOf(edition)[id] ?? id]
    if (!row) throw new Error(`The catalogue has no text '${id}'.`)
    const locale = negotiateLocale({ localesPreferred: locales })
    const language = languageOf(locale)
    const formattingLocale = formattingLocaleOf(locale, countryCode)
    const written = Object.entries(values).map(([name, value]) => {
      if (typeof value !== 'object') return [name, value]
      return [
        name,
        'textID' in value
          ? this.#textOf(addressee, value.textID, {})
          : formatMoney(formattingLocale, Math.abs(value.cents) / 100, value.currencyCode),
      ]
    })
    const text = textIn(row, language).replace(
      /\{\{(\w+)\}\}/g,
      (_, key: string) => edition.metadata.appSettings[key] ?? '',
    )
    return String(
      new IntlMessageFormat(text, language, undefined, { ignoreTag: true }).format(
        Object.fromEntries(written),
      ),
    )
  }
}

const editionOfUser = ({ appID }: UserRecord) => editions.find(({ metadata }) => metadata.appId === appID)

/** The country and the languages in which a user reads messages. */
export const readingOf = ({ address, localesPreferred }: UserRecord) => ({
  countryCode: address.countryCode,
  locales: localesPreferred,
})

/**
 * Sends an e-mail if the user's address is verified. An unverified address may be mistyped, and belong to a stranger.
 */
export const mailTo = (outbox: Outbox, user: UserRecord, id: MailId, values: Values = {}) => {
  const edition = editionOfUser(user)
  const { email } = user.profiles.local
  const name = user.name[0] ?? ''
  if (!edition || !isProved(email)) return
  outbox.email({ edition, to: email.value, ...readingOf(user) }, id, { name, ...values })
}

/** Sends an e-mail about a transaction, unless the user has turned these e-mails off. */
export const alertTo = (
  outbox: Outbox,
  user: UserRecord,
  transTypeID: number,
  id: MailId,
  values: Values,
) => {
  const isWanted = user.notificationSettings.some(
    ({ isActive, notificationTypeID }) => isActive && notificationTypeID === transTypeID,
  )
  if (isWanted) mailTo(outbox, user, id, values)
}

/**
 * Sends an e-mail, or a text message if the e-mail address is not verified. Returns which of them was sent, or null if
 * neither the address nor the phone number is verified. The ids are those of the e-mail and of the text message.
 */
export const tellOwner = (
  outbox: Outbox,
  user: UserRecord,
  [emailID, textID]: readonly [MailId, SmsId],
  values: Values = {},
) => {
  const { email, phone } = user.profiles.local
  const edition = editionOfUser(user)
  if (isProved(email)) {
    mailTo(outbox, user, emailID, values)
    return 'EMAIL'
  }
  if (!edition || !isProved(phone)) return null
  outbox.text({ edition, to: phone.value, ...readingOf(user) }, textID, values)
  return 'PHONE'
}
