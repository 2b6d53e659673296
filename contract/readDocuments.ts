import { createHash } from 'node:crypto'
import { readdirSync, readFileSync } from 'node:fs'
import {
  type DefinitionNode,
  type DocumentNode,
  type FragmentDefinitionNode,
  Kind,
  type OperationDefinitionNode,
  parse,
  print,
  visit,
} from 'graphql'

const folder = new URL('./documents/', import.meta.url)
const fragmentsFile = 'fragments.graphql'

const definitionsIn = (file: string | URL) =>
  parse(readFileSync(file, 'utf8'), { noLocation: true }).definitions

/** Every fragment by its name, in the order of the file. */
export const readFragments = (): ReadonlyMap<string, FragmentDefinitionNode> =>
  new Map(
    definitionsIn(new URL(fragmentsFile, folder))
      .filter((node) => node.kind === Kind.FRAGMENT_DEFINITION)
      .map((fragment) => [fragment.name.value, fragment]),
  )

/** The operations of a file by their names. */
export const readOperations = (file: string | URL): ReadonlyMap<string, OperationDefinitionNode> =>
  new Map(
    definitionsIn(file)
      .filter((node) => node.kind === Kind.OPERATION_DEFINITION)
      .map((operation) => [operation.name?.value ?? '', operation]),
  )

/** The names of the fragments that a definition needs, those inside other fragments included. */
export const fragmentsUsedBy = (
  definition: DefinitionNode,
  fragments: ReadonlyMap<string, FragmentDefinitionNode>,
) => {
  const used = new Set<string>()
  const collect = (node: DefinitionNode) => {
    visit(node, {
      FragmentSpread: ({ name: { value: name } }) => {
        if (used.has(name)) return
        const fragment = fragments.get(name)
        if (!fragment) throw new Error(`No fragment '${name}' exists.`)
        used.add(name)
        collect(fragment)
      },
    })
  }
  collect(definition)
  return [...used]
}

/** The files that hold the operations. For Node only: the client imports the files. */
export const operationFiles = () =>
  readdirSync(folder)
    .filter((file) => file !== fragmentsFile)
    .map((file) => new URL(file, folder))

/** Every operation with the fragments that it needs, by its name. */
export const readDocuments = (): ReadonlyMap<string, DocumentNode> => {
  const fragments = readFragments()
  return new Map(
    operationFiles()
      .flatMap((file) => [...readOperations(file)])
      .map(([name, operation]) => {
        const used = fragmentsUsedBy(operation, fragments).flatMap(
          (fragment) => fragments.get(fragment) ?? [],
        )
        return [name, { kind: Kind.DOCUMENT, definitions: [operation, ...used] }]
      }),
  )
}

const { version } = JSON.parse(readFileSync(new URL('../package.json', import.meta.url), 'utf8'))

/**
 * The API host knows each document by an id such as "v6_0_73:61", the client's version and a number. A changed document
 * gets another number by itself.
 */
export const documentIdOf = (document: DocumentNode) => {
  const digest = createHash('sha256').update(print(document)).digest()
  return `v${version.replaceAll('.', '_')}:${digest.readUIntBE(0, 3)}`
}
