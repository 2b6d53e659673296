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

/** All fragments by name, in the order of the file. */
export const readFragments = (): ReadonlyMap<string, FragmentDefinitionNode> =>
  new Map(
    definitionsIn(new URL(fragmentsFile, folder))
      .filter((node) => node.kind === Kind.FRAGMENT_DEFINITION)
      .map((fragment) => [fragment.name.value, fragment]),
  )

export const readOperations = (file: string | URL): ReadonlyMap<string, OperationDefinitionNode> =>
  new Map(
    definitionsIn(file)
      .filter((node) => node.kind === Kind.OPERATION_DEFINITION)
      .map((operation) => [operation.name?.value ?? '', operation]),
  )

/** The names of all fragments that a definition uses, including those inside other fragments. */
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

/** The files with the operations. Only for Node: the client imports the files directly. */
export const operationFiles = () =>
  readdirSync(folder)
    .filter((file) => file !== fragmentsFile)
    .map((file) => new URL(file, folder))

/** Each operation by name, together with the fragments that it uses. */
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
 * The API host identifies each document by an id such as "v6_0_73:61": the client's version and a number that is
 * computed from the document, so it changes with the document.
 */
export const documentIdOf = (document: DocumentNode) => {
  const digest = createHash('sha256').update(print(document)).digest()
  return `v${version.replaceAll('.', '_')}:${digest.readUIntBE(0, 3)}`
}
