import { readFileSync } from 'node:fs'
import {
  buildSchema,
  type GraphQLObjectType,
  getNamedType,
  getNullableType,
  isListType,
  isObjectType,
} from 'graphql'

const files = ['../contract/schema.graphql', '../src/core/graphql/clientFields.graphql']

/** The schema of the API, with the fields that only the client has. */
export const clientSchema = () =>
  files.map((file) => readFileSync(new URL(file, import.meta.url), 'utf8')).join('\n')

type Records = typeof import('virtual:records').default

/** The content of `virtual:records`: all types of records that belong to a user, and how the cache must store them. */
export const recordTypes = (): Records => {
  const schema = buildSchema(clientSchema())
  const hasId = (type: GraphQLObjectType) => 'id' in type.getFields()
  const found: Record<string, Records[string]> = {}
  const collect = (type: GraphQLObjectType) => {
    if (type.name in found) return
    const holders = Object.values(type.getFields()).flatMap((field) => {
      const held = getNamedType(field.type)
      return isObjectType(held)
        ? [{ name: field.name, held, isList: isListType(getNullableType(field.type)) }]
        : []
    })
    found[type.name] = {
      hasId: hasId(type),
      fields: Object.fromEntries(holders.map(({ held, name }) => [name, held.name])),
      lists: holders.filter(({ held, isList }) => isList && hasId(held)).map(({ name }) => name),
    }
    for (const { held } of holders) collect(held)
  }
  const user = schema.getType('User')
  if (isObjectType(user)) collect(user)
  return found
}
