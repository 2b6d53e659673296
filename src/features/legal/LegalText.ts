/** What a document's Markdown compiles to (`scripts/legalTexts.ts`). */
export interface LegalText {
  /** The locale of the document, not of the user: "es-MX". */
  readonly locale: string
  /** Some settings of an edition differ by language. This is the language to use. */
  readonly brandLanguage: string
  readonly blocks: readonly LegalNode[]
}

/** Texts contain brand values as `{{APP_NAME}}`, because many editions share one document. */
export type LegalNode = string | LegalElement

export interface LegalElement {
  readonly tag: LegalTag
  readonly children?: readonly LegalNode[]
  /** The heading level of a title that is no heading element. */
  readonly level?: number
  /** For an element that is a title only by its tag, or that is one without the tag. */
  readonly role?: 'presentation' | 'columnheader' | 'cell'
  /** The id of an anchor, or of a link to which a footnote returns. */
  readonly id?: string
  readonly href?: string
  /** The first number of an ordered list. */
  readonly start?: number
  /** The number of columns that a table's cell spans. */
  readonly colSpan?: number
  /** Says what a table is about. */
  readonly label?: string
  readonly src?: string
  readonly alt?: string
}

export type LegalTag =
  | ('h1' | 'h2' | 'h3' | 'p' | 'ul' | 'ol' | 'li')
  | ('table' | 'thead' | 'tbody' | 'tr' | 'th' | 'td')
  | ('strong' | 'em' | 'del' | 'u' | 'sup' | 'br' | 'a' | 'img')
