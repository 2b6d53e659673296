import type { EditionMetadata } from '../contract/pageConfig.ts'
import type { InventedPeople } from './InventedPeople.ts'
import type { VectorPictureData } from './VectorPicture.tsx'

/** What an edition's folder defines. `editionNamed` adds the rest. */
export interface EditionDescription
  extends Omit<EditionMetadata, 'appId' | 'appName' | 'appDisplayName' | 'orgName'> {
  /** Accounts store this number. So it must never change, and no other edition may ever use it. */
  readonly appId: number
  readonly logo: VectorPictureData
  readonly people: InventedPeople
}

/** Keeps the edition's number in its type, so that a table by edition without this edition doesn't compile. */
export const describeEdition = <const Id extends number>(
  description: EditionDescription & { readonly appId: Id },
) => description
