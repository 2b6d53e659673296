import type { EditionMetadata } from '../contract/pageConfig.ts'
import type { InventedPeople } from './InventedPeople.ts'
import type { VectorPictureData } from './VectorPicture.tsx'

/** What an edition's folder says; the rest follows from it. */
export interface EditionDescription
  extends Omit<EditionMetadata, 'appId' | 'appName' | 'appDisplayName' | 'orgName'> {
  /** Accounts carry it: it never changes, and no later edition takes it. */
  readonly appId: number
  readonly logo: VectorPictureData
  readonly people: InventedPeople
}

/** Keeps the edition's number in its type, so that tables by edition can't miss one. */
export const describeEdition = <const Id extends number>(
  description: EditionDescription & { readonly appId: Id },
) => description
