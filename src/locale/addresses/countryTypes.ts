export interface Country {
  readonly name: string
  /** Digits without the plus sign, the usual one first; empty for a country that has none of its own. */
  readonly callingCode: readonly string[]
  /** The usual one first. */
  readonly currency: readonly string[]
  /** Cash partners know this country by another name. */
  readonly override?: true
}

/** A country's subdivisions as the build lists them: name and kind by code. */
export type SubdivisionSource = Readonly<Record<string, readonly [name: string, type: string]>>
