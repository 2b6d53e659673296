import { readdirSync, readFileSync } from 'node:fs'
import { type DefinitionNode, type FragmentDefinitionNode, Kind, parse, visit } from 'graphql'

const folder = new URL('./documents/', import.meta.url)

/** Every fragment by its name, in the order of the file. */
export const readFragments = (): ReadonlyMap<string, FragmentDefinitionNode> => {
  const { definitions } = parse(readFileSync(new URL('fragments.graphql', folder), 'utf8'), {
    noLocation: true,
  })
  return new Map(
    definitions
      .filter((node) => node.kind === Kind.FRAGMENT_DEFINITION)
      .map((fragment) => [fragment.name.value, fragment]),
  )
}

/** The names of the fragments that a definition needs, those inside other fragments included. */
export const fragmentsUsedBy = (
  definitions: readonly DefinitionNode[],
  fragments: ReadonlyMap<string, FragmentDefinitionNode>,
) => {
  const used = new Set<string>()
  const collect = (definition: DefinitionNode) => {
    visit(definition, {
      FragmentSpread: ({ name: { value: name } }) => {
        if (used.has(name)) return
        const fragment = fragments.get(name)
        if (!fragment) throw new Error(`No fragment '${name}' exists.`)
        used.add(name)
        collect(fragment)
      },
    })
  }
  definitions.forEach(collect)
  return [...used]
}

/** The files of all operations, each named after its operation. For Node only: the client imports the files. */
export const documentFiles = () =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.graphql') && file !== 'fragments.graphql')
    .map((file) => new URL(file, folder))
