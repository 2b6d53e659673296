import type { ApolloCache, StoreObject } from '@apollo/client'
import { type FieldNode, Kind, type SelectionSetNode } from 'graphql'

type Fields = Readonly<Record<string, unknown>>

/** REST answers may lack the type names by which the cache tells records apart; the field says which it is. */
const typeOfField: Readonly<Record<string, string>> = {
  accounts: 'UserAccount',
  address: 'UserAddress',
  archivedTransactions: 'AccountTransaction',
  auth: 'UserAuth',
  balances: 'AccountBalance',
  banks: 'UserBank',
  biometric: 'UserBiometric',
  email: 'EmailProfile',
  idScan: 'UserKYCIDScan',
  kyc: 'UserKYC',
  local: 'LocalProfile',
  notificationSettings: 'NotificationSetting',
  payCards: 'UserBank',
  permanentAddress: 'UserPermanentAddress',
  phone: 'PhoneProfile',
  photos: 'PhotoProfile',
  pin: 'UserPin',
  profiles: 'UserProfiles',
  transactionLocation: 'TransactionLocation',
  transactions: 'AccountTransaction',
  transactionUser: 'UserPublic',
}

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

const withTypeNames = (value: unknown, type?: string): unknown => {
  if (Array.isArray(value)) return value.map((item) => withTypeNames(item, type))
  if (!isRecord(value)) return value
  const fields = Object.entries(value).map(([name, field]) => [name, withTypeNames(field, typeOfField[name])])
  return { ...(type && { __typename: type }), ...Object.fromEntries(fields) }
}

/** Selects every field that one of the records holds. */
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
 * Lays part of a record over what the cache holds of it: nested records are merged, lists grow. Only what is given
 * changes, so a screen that shows something else is not drawn again.
 */
export const writeRecord = (
  cache: ApolloCache,
  record: Fields & { readonly __typename: string; readonly id: number | string },
) => {
  const data = withTypeNames(record) as StoreObject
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
