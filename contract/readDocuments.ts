import { readdirSync, readFileSync } from 'node:fs'
import {
  type DefinitionNode,
  type FragmentDefinitionNode,
  Kind,
  type OperationDefinitionNode,
  parse,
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
