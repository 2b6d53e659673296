import type { IntlMessageFormat } from 'intl-messageformat'
import type { MessageId } from '../../../contract/MessageId'
import type { AppSettings } from '../../../contract/pageConfig'
import { isPlainText, plainTextWriter } from './plainText'

export type MessageValues<Value = unknown> = Readonly<Record<string, Value>>

/** Some text must fit it: `countries.${string}` does, a misspelt beginning compiles nowhere. */
export type MessagePattern<Id extends string> = [MessageId & Id] extends [never] ? never : Id

interface Options {
  readonly locale: string
  /** How amounts and dates are written, where that differs from the locale. */
  readonly formattingLocale?: string
  /** The texts of the locale's language by message id. */
  readonly texts: Readonly<Record<string, string>>
  /** False while only the texts of the first page are there. */
  readonly isComplete?: boolean
  /** Writes texts with plurals and choices. It comes together with them: the first page has none. */
  readonly Format?: typeof IntlMessageFormat
  readonly appSettings: AppSettings
  /** Ids that show another id's text in this edition. */
  readonly idOverrides?: Readonly<Partial<Record<MessageId, MessageId>>>
}

export type Writer = <Value>(values?: MessageValues<Value>) => string | Value | (string | Value)[]

/** The texts of one locale in one edition. A text is filled and parsed when it is first shown. */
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

  /** The text of an id that is put together while the client runs, and what to show where the catalogue has none. */
  textOr<Id extends string>(id: MessagePattern<Id>, otherwise: string) {
    return this.has(id) ? String(this.format(id)) : otherwise
  }

  /** A text, or its parts in their order when a value is more than text. An unknown id is shown as it is, once all texts are there. */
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
    // Some selects have no "other" arm, and a text may hold "<" as a plain character.
    const options = { requiresOtherClause: false, ignoreTag: true }
    const format = Format && new Format(text, locale, undefined, options)
    return (
      format &&
      (<Value>(values?: MessageValues<Value>) => format.format<Value>(values as Record<string, never>))
    )
  }

  /** Fills "{{APP_NAME}}" with the value for the locale, else for its language, else the plain one. */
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
