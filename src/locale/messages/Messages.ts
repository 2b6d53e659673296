import type { IntlMessageFormat } from 'intl-messageformat'
import type { MessageId } from '../../../contract/MessageId'
import type { AppSettings } from '../../../contract/pageConfig'
import { isPlainText, plainTextWriter } from './plainText'

export type MessageValues<Value = unknown> = Readonly<Record<string, Value>>

/**
 * The pattern of an id that is put together while the client runs, such as `countries.${string}`. It compiles only if
 * at least one text has such an id.
 */
export type MessagePattern<Id extends string> = [MessageId & Id] extends [never] ? never : Id

interface Options {
  readonly locale: string
  /** The locale for amounts and dates, if it is not the same. */
  readonly formattingLocale?: string
  /** The texts of the locale's language by message id. */
  readonly texts: Readonly<Record<string, string>>
  /** False while only the texts of the first page are loaded. */
  readonly isComplete?: boolean
  /** Writes texts with plurals and choices. It is loaded together with them, because the first page has none. */
  readonly Format?: typeof IntlMessageFormat
  readonly appSettings: AppSettings
  /** Ids that show another id's text in this edition. */
  readonly idOverrides?: Readonly<Partial<Record<MessageId, MessageId>>>
}

export type Writer = <Value>(values?: MessageValues<Value>) => string | Value | (string | Value)[]

/** The texts of one locale in one edition. Each text is parsed when it is first shown. */
export class Messages {
  readonly locale: string
  readonly formattingLocale: string
  readonly isComplete: boolean
  readonly #options: Options
  readonly #writers = new Map<string, Writer>()

  constructor(options: Options) {
    this.locale = options.locale
    this.formattingLocale = options.formattingLocale ?? options.locale
    this.isComplete = options.isComplete ?? true
    this.#options = options
  }

  has(id: string): id is MessageId {
    return this.#options.texts[id] !== undefined
  }

  /** The text of an id that is put together while the client runs, or `otherwise` if there is no such text. */
  textOr<Id extends string>(id: MessagePattern<Id>, otherwise: string) {
    return this.has(id) ? String(this.format(id)) : otherwise
  }

  /**
   * Returns a text, or a list of its parts if one of the values is an element. An unknown id is returned as it is, but
   * only when all texts are loaded.
   */
  format<Value>(id: MessageId, values?: MessageValues<Value>): string | Value | (string | Value)[] {
    const write = this.#writerOf(id)
    return write ? write(values) : this.isComplete ? id : ''
  }

  #writerOf(id: MessageId) {
    const known = this.#writers.get(id)
    if (known) return known
    const { idOverrides, texts } = this.#options
    const text = texts[idOverrides?.[id] ?? id]
    if (text === undefined) return undefined
    const branded = this.#withBrand(text)
    const writer = isPlainText(branded) ? plainTextWriter(branded) : this.#choiceWriter(branded)
    if (writer) this.#writers.set(id, writer)
    return writer
  }

  #choiceWriter(text: string): Writer | undefined {
    const { Format, locale } = this.#options
    // Some choices have no "other", and "<" is a plain character in our texts.
    const options = { requiresOtherClause: false, ignoreTag: true }
    const format = Format && new Format(text, locale, undefined, options)
    return (
      format &&
      (<Value>(values?: MessageValues<Value>) => format.format<Value>(values as Record<string, never>))
    )
  }

  /**
   * Replaces marks such as "{{APP_NAME}}" with the value for the locale, or else for its language, or else for all
   * languages.
   */
  #withBrand(text: string) {
    const { appSettings, locale } = this.#options
    const tag = locale.toUpperCase()
    return text.replace(
      /\{\{(\w+)\}\}/g,
      (_, name: string) =>
        appSettings[`${tag}_${name}`] ??
        appSettings[`${tag.slice(0, 2)}_${name}`] ??
        appSettings[name] ??
        name,
    )
  }
}
