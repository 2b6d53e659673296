import looks, { type EditionLook } from 'virtual:editions'
import type { AppId } from '../../../editions/editions'

/** An account may be in an edition that this build doesn't know yet. */
export const lookOf = (appID: number): EditionLook | undefined =>
  (looks as Readonly<Record<number, EditionLook>>)[appID]

/** Makes a table with one value for each edition. */
export const byEdition = <Value>(make: (look: EditionLook) => Value) =>
  Object.fromEntries(Object.entries(looks).map(([appId, look]) => [appId, make(look)])) as Readonly<
    Record<AppId, Value>
  >
