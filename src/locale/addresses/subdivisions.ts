import near from 'virtual:subdivisions/near'
import { importWithRetry } from '../../core/services/importWithRetry'
import type { SubdivisionSource } from './countryTypes'

export interface Subdivision {
  /** What follows the country in the standard's code: "CA" of "US-CA". */
  readonly code: string
  readonly name: string
  readonly type: string
}

const toSubdivisionList = (source: SubdivisionSource = {}): readonly Subdivision[] =>
  Object.entries(source).map(([code, [name, type]]) => ({ code, name, type }))

/** The subdivisions of the countries whose address rules name them; those of others must be loaded. */
export const nearSubdivisions: ReadonlyMap<string, readonly Subdivision[]> = new Map(
  Object.entries(near).map(([countryCode, source]) => [countryCode, toSubdivisionList(source)]),
)

let far: Promise<Readonly<Record<string, SubdivisionSource>>> | undefined

/** The states, provinces or regions of any country. */
export const loadSubdivisions = async (countryCode: string) => {
  const known = nearSubdivisions.get(countryCode)
  if (known) return known
  far ??= importWithRetry(() => import('virtual:subdivisions/far')).then((module) => module.default)
  return toSubdivisionList((await far)[countryCode])
}
