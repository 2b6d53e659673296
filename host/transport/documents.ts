import { readFileSync } from 'node:fs'
import { type DocumentNode, Kind, parse, type SelectionSetNode, visit } from 'graphql'
import { documentIdOf } from '../../contract/documentIds.ts'
import { documentFiles, fragmentsUsedBy, readFragments } from '../../contract/readDocuments.ts'

const typename = { kind: Kind.FIELD, name: { kind: Kind.NAME, value: '__typename' } } as const

/** The document as the client sends it: local fields removed, type names added. */
const asSent = (document: DocumentNode): DocumentNode =>
  visit(document, {
    Field: (node) =>
      node.directives?.some((directive) => directive.name.value === 'client') ? null : undefined,
    SelectionSet: {
      leave: (node, _key, parent): SelectionSetNode | undefined =>
        (parent as { kind?: string }).kind === Kind.OPERATION_DEFINITION
          ? undefined
          : { ...node, selections: [...node.selections, typename] },
    },
  })

/** Every document that the client knows, by its id. */
export const readPersistedDocuments = (): ReadonlyMap<string, DocumentNode> => {
  const fragments = readFragments()
  return new Map(
    documentFiles().flatMap((file) => {
      const { definitions } = parse(readFileSync(file, 'utf8'), { noLocation: true })
      const used = fragmentsUsedBy(definitions, fragments).flatMap((name) => fragments.get(name) ?? [])
      const document = asSent({ kind: Kind.DOCUMENT, definitions: [...definitions, ...used] })
      return definitions.flatMap((definition) =>
        definition.kind === Kind.OPERATION_DEFINITION && definition.name
          ? [[documentIdOf(definition.name.value), document] as const]
          : [],
      )
    }),
  )
}
