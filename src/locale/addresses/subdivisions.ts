import near from 'virtual:subdivisions/near'
import { importWithRetry } from '../../core/services/importWithRetry'
import type { SubdivisionSource } from './countryTypes'

export interface Subdivision {
  /** The code without the country: "CA" for "US-CA". */
  readonly code: string
  readonly name: string
  readonly type: string
}

const toSubdivisionList = (source: SubdivisionSource = {}): readonly Subdivision[] =>
  Object.entries(source).map(([code, [name, type]]) => ({ code, name, type }))

/** The subdivisions of countries whose address rules need them. Those of all other countries are loaded on use. */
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
