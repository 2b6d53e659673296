import { type DocumentNode, Kind, type SelectionSetNode, visit } from 'graphql'
import { documentIdOf, readDocuments } from '../../contract/readDocuments.ts'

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
export const readPersistedDocuments = (): ReadonlyMap<string, DocumentNode> =>
  new Map([...readDocuments().values()].map((document) => [documentIdOf(document), asSent(document)]))
