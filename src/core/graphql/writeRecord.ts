import records from 'virtual:records'
import type { ApolloCache, StoreObject } from '@apollo/client'
import { type FieldNode, Kind, type SelectionSetNode } from 'graphql'
import type {
  AccountTransaction,
  CachedUser,
  NotificationSetting,
  UserAccount,
  UserBank,
} from '../../../contract/records'
import type { Patch } from '../services/AppEvent'

type Fields = Readonly<Record<string, unknown>>

type Written<Type> = Type extends { readonly __typename: string; readonly id: number }
  ? Patch<Type> & Pick<Type, '__typename' | 'id'>
  : never

/** Some fields of a record that the cache keeps under its own id. */
export type WrittenRecord = Written<
  AccountTransaction | CachedUser | NotificationSetting | UserAccount | UserBank
>

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** REST answers may lack the type names that the cache needs. The schema says which type each field has. */
const withTypeNames = (value: unknown, type?: string): unknown => {
  if (Array.isArray(value)) return value.map((item) => withTypeNames(item, type))
  if (!isRecord(value)) return value
  const types = records[type ?? '']?.fields ?? {}
  const fields = Object.entries(value).map(([name, field]) => [name, withTypeNames(field, types[name])])
  return { ...(type && { __typename: type }), ...Object.fromEntries(fields) }
}

/** Selects every field that at least one of the records has. */
const selectionOf = (records: readonly Fields[]): SelectionSetNode => {
  const names = new Set(records.flatMap(Object.keys))
  return {
    kind: Kind.SELECTION_SET,
    selections: [...names].map((name): FieldNode => {
      const children = records.flatMap((record) => record[name]).filter(isRecord)
      return {
        kind: Kind.FIELD,
        name: { kind: Kind.NAME, value: name },
        ...(children.length > 0 && { selectionSet: selectionOf(children) }),
      }
    }),
  }
}

/**
 * Writes some fields of a record to the cache. Nested records are merged, and lists grow. All other fields stay as they
 * are, so the screens that show only those are not drawn again.
 */
export const writeRecord = (cache: ApolloCache, record: WrittenRecord) => {
  const data = withTypeNames(record, record.__typename) as StoreObject
  cache.writeFragment({
    id: cache.identify(data),
    data,
    fragment: {
      kind: Kind.DOCUMENT,
      definitions: [
        {
          kind: Kind.FRAGMENT_DEFINITION,
          name: { kind: Kind.NAME, value: 'Written' },
          typeCondition: { kind: Kind.NAMED_TYPE, name: { kind: Kind.NAME, value: record.__typename } },
          selectionSet: selectionOf([data]),
        },
      ],
    },
  })
}
