import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { basename } from 'node:path'
import { codegen } from '@graphql-codegen/core'
import * as schemaPlugin from '@graphql-codegen/typescript'
import * as documentsPlugin from '@graphql-codegen/typescript-operations'
import {
  buildSchema,
  type FieldNode,
  getNamedType,
  isObjectType,
  Kind,
  parse,
  type SelectionSetNode,
  TypeInfo,
  visit,
  visitWithTypeInfo,
} from 'graphql'
import { operationFiles, readFragments, readOperations } from '../contract/readDocuments.ts'
import { clientSchema } from './recordTypes.ts'

/**
 * Writes the GraphQL types to `contract/generated/`. `schema.ts` has all types of the schema, `documents.ts` has the
 * data and variables of each document, and `modules.ts` has the types for importing the documents.
 */
const folder = new URL('../contract/generated/', import.meta.url)

const config = {
  avoidOptionals: { field: true },
  enumsAsTypes: true,
  immutableTypes: true,
  inlineFragmentTypes: 'combine',
  namingConvention: 'keep',
  nonOptionalTypename: true,
  omitOperationSuffix: true,
  scalars: { Any: 'unknown', Time: 'number' },
  skipTypeNameForRoot: true,
}

const fragmentByName = readFragments()
const fragments = [...fragmentByName]
const files = operationFiles().map((file) => [basename(file.pathname), [...readOperations(file)]] as const)
const definitions = [...fragments, ...files.flatMap(([, operations]) => operations)]

const asksForId = ({ selections }: SelectionSetNode): boolean =>
  selections.some((selection) => {
    if (selection.kind === Kind.FIELD) return selection.name.value === 'id'
    const fragment = selection.kind === Kind.FRAGMENT_SPREAD && fragmentByName.get(selection.name.value)
    return fragment ? asksForId(fragment.selectionSet) : false
  })

// The cache stores a record by its id. Without the id, a screen would not see changes that another screen makes to the
// record.
const typeInfo = new TypeInfo(buildSchema(clientSchema()))
for (const [name, definition] of definitions) {
  const Field = ({ selectionSet }: FieldNode) => {
    const type = getNamedType(typeInfo.getType())
    if (selectionSet && isObjectType(type) && 'id' in type.getFields() && !asksForId(selectionSet)) {
      throw new Error(`${name} asks for a ${type.name} without its id.`)
    }
  }
  visit(definition, visitWithTypeInfo(typeInfo, { Field }))
}

/** The types of what `graphqlDocuments` exports for each file. */
const typed = (name: string, variables = '') =>
  `import('@apollo/client').TypedDocumentNode<import('./documents').${name}${variables}>`
const operationType = (name: string) => typed(name, `, import('./documents').${name}Variables`)
const declaration = (file: string, lines: readonly string[]) =>
  `declare module '*/${file}' {\n  ${lines.join('\n  ')}\n}\n`
const modules = [
  declaration(
    'fragments.graphql',
    fragments.map(
      ([name]) => `const ${name}: { readonly fragmentName: string; readonly fragment: ${typed(name)} }`,
    ),
  ),
  ...files.map(([file, operations]) => {
    const [first] = operations
    const type =
      operations.length === 1 && first
        ? operationType(first[0])
        : `{ ${operations.map(([name]) => `readonly ${name}: ${operationType(name)}`).join('; ')} }`
    return declaration(file, [`const documents: ${type}`, 'export default documents'])
  }),
]

mkdirSync(folder, { recursive: true })
const write = (name: string, text: string) => writeFileSync(new URL(name, folder), text)

write('modules.ts', modules.join('\n'))
write(
  'schema.ts',
  await codegen({
    config,
    documents: [],
    filename: 'schema.ts',
    pluginMap: { schemaPlugin },
    plugins: [{ schemaPlugin: {} }],
    schema: parse(readFileSync(new URL('../schema.graphql', folder), 'utf8')),
  }),
)
write(
  'documents.ts',
  await codegen({
    config,
    documents: definitions.map(([location, definition]) => ({
      location,
      document: { kind: Kind.DOCUMENT, definitions: [definition] },
    })),
    filename: 'documents.ts',
    pluginMap: { documentsPlugin },
    plugins: [{ documentsPlugin: {} }],
    schema: parse(clientSchema()),
  }),
)
