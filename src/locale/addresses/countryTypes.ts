export interface Country {
  readonly name: string
  /** Digits without the plus sign, the most common code first. Empty if the country has no code of its own. */
  readonly callingCode: readonly string[]
  /** The most common one first. */
  readonly currency: readonly string[]
  /** Cash partners have another name for this country. */
  readonly override?: true
}

/** A country's subdivisions in the build's data: name and type by code. */
export type SubdivisionSource = Readonly<Record<string, readonly [name: string, type: string]>>
