declare module 'virtual:document-ids' {
  /** By the name of the operation. */
  const ids: Readonly<Record<string, string>>
  export default ids
}

declare module 'virtual:records' {
  /** Every type of record that belongs to a user. */
  const records: Readonly<
    Record<
      string,
      {
        /**
         * Whether the cache keeps these records by their type name and id. All others are part of the record that
         * contains them.
         */
        readonly hasId: boolean
        /** The fields that contain records, with their types. */
        readonly fields: Readonly<Record<string, string>>
        /** The fields that contain lists of records with an id. */
        readonly lists: readonly string[]
      }
    >
  >
  export default records
}

declare module 'virtual:texts/*' {
  const texts: Readonly<Record<string, string>>
  export default texts
}

declare module 'virtual:editions' {
  type AppId = import('../../editions/editions').AppId
  type Logo = import('../../editions/VectorPicture').VectorPictureData
  type CardPicture = import('react').ComponentType<
    import('../locale/editions/DefaultCardPicture').CardPictureProps
  >
  interface Picture<Content> {
    /** Reserves the picture's place while it is loading. */
    readonly width: number
    readonly height: number
    readonly load: () => Promise<Content>
  }
  export interface EditionLook {
    readonly name: string
    /** The URL of the small logo. */
    readonly icon: string
    readonly logo: Picture<Logo>
    /** For editions whose card has its own design. */
    readonly cardPicture: Picture<CardPicture> | null
  }
  const looks: Readonly<Record<AppId, EditionLook>>
  export default looks
}

declare module 'virtual:countries' {
  type Countries = readonly (readonly [string, import('../locale/addresses/countryTypes').Country])[]
  const countries: { readonly standard: Countries; readonly partners: Countries }
  export default countries
}

declare module 'virtual:calling-codes' {
  const callingCodes: Readonly<Record<string, string | undefined>>
  export default callingCodes
}

declare module 'virtual:subdivisions/*' {
  const subdivisions: Readonly<Record<string, import('../locale/addresses/countryTypes').SubdivisionSource>>
  export default subdivisions
}

declare module 'iso-3166-2' {
  const source: {
    readonly data: Record<string, { name: string; sub: Record<string, { name: string; type: string }> }>
  }
  export default source
}

declare module '*.md' {
  const LegalDocument: import('react').ComponentType
  export default LegalDocument
}

/** A variant of a legal text. */
declare module '*.md?tarnel' {
  export { default } from '*.md'
}
declare module '*.md?quarrin' {
  export { default } from '*.md'
}
declare module '*.md?personal' {
  export { default } from '*.md'
}
