/** What a document's Markdown compiles to (`scripts/legalTexts.ts`). */
export interface LegalText {
  /** The document's own, whoever reads it: "es-MX". */
  readonly locale: string
  /** Where the settings of an edition differ by language, these are taken. */
  readonly brandLanguage: string
  readonly blocks: readonly LegalNode[]
}

/** Texts hold brand values as `{{APP_NAME}}`, since one document serves many editions. */
export type LegalNode = string | LegalElement

export interface LegalElement {
  readonly tag: LegalTag
  readonly children?: readonly LegalNode[]
  /** Of a title that is no heading element, counted as theirs are. */
  readonly level?: number
  /** Of a heading element that is no title. */
  readonly role?: 'presentation'
  /** Of an anchor, or of a link to which a note leads back. */
  readonly id?: string
  readonly href?: string
  /** The number with which an ordered list begins. */
  readonly start?: number
  /** The columns of a table's cell. */
  readonly colSpan?: number
  /** Tells what a table is about. */
  readonly label?: string
  readonly src?: string
  readonly alt?: string
}

export type LegalTag =
  | ('h1' | 'h2' | 'h3' | 'p' | 'ul' | 'ol' | 'li')
  | ('table' | 'thead' | 'tbody' | 'tr' | 'th' | 'td')
  | ('strong' | 'em' | 'del' | 'u' | 'sup' | 'br' | 'a' | 'img')
