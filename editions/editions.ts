import type { EditionMetadata } from '../contract/pageConfig.ts'
import { metadata as casevault } from './casevault/metadata.ts'
import { metadata as lumacraft } from './lumacraft/metadata.ts'
import { metadata as obrin } from './obrin/metadata.ts'
import { metadata as orvel } from './orvel/metadata.ts'
import { metadata as quarrin } from './quarrin/metadata.ts'
import { metadata as tarnel } from './tarnel/metadata.ts'
import { metadata as tolvana } from './tolvana/metadata.ts'

export interface Edition {
  /** The edition's folder, as in "obrin". */
  readonly name: string
  /** Where the stand-in host serves the edition. */
  readonly hostName: string
  /** Where most of its users live: the countries of the metadata stand in no order. */
  readonly homeCountry: string
  readonly metadata: EditionMetadata
}

/** All editions. The client reads its own from the page: this list is for the build, the host and lazy screens. */
export const editions: readonly Edition[] = [
  tolvana,
  obrin,
  tarnel,
  quarrin,
  lumacraft,
  orvel,
  casevault,
].map((metadata) => ({
  name: metadata.appName,
  hostName: metadata === tolvana ? 'localhost' : `${metadata.appName}.localhost`,
  homeCountry: metadata.appCountries.find((country) => country === 'US') ?? metadata.appCountries[0] ?? 'US',
  metadata,
}))
