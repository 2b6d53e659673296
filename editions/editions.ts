import type { EditionMetadata } from '../contract/pageConfig.ts'
import { casevault } from './casevault/edition.ts'
import type { EditionDescription } from './describeEdition.ts'
import { lumacraft } from './lumacraft/edition.ts'
import { obrin } from './obrin/edition.ts'
import { orvel } from './orvel/edition.ts'
import { quarrin } from './quarrin/edition.ts'
import { tarnel } from './tarnel/edition.ts'
import { tolvana } from './tolvana/edition.ts'

/** All editions by the name of their folder. The first one is at the stand-in host's plain address. */
const descriptions = { tolvana, obrin, tarnel, quarrin, lumacraft, orvel, casevault }

export type EditionName = keyof typeof descriptions
export type AppId = (typeof descriptions)[EditionName]['appId']

export interface Edition extends Pick<EditionDescription, 'logo' | 'people'> {
  /** The name of the edition's folder, such as "obrin". */
  readonly name: EditionName
  /** The host name at which the stand-in host serves the edition. */
  readonly hostName: string
  /** The country where most of the edition's users live. The countries in the metadata are in no special order. */
  readonly homeCountry: string
  readonly metadata: EditionMetadata
}

const names = Object.keys(descriptions) as EditionName[]

export const editionNamed = (name: EditionName): Edition => {
  const { logo, people, ...own } = descriptions[name] as EditionDescription & { appId: AppId }
  const { appCountries, appSettings } = own
  return {
    name,
    hostName: name === names[0] ? 'localhost' : `${name}.localhost`,
    homeCountry: appCountries.find((country) => country === 'US') ?? appCountries[0] ?? 'US',
    metadata: { ...own, appName: name, appDisplayName: appSettings.APP_NAME ?? name, orgName: name },
    logo,
    people,
  }
}

/**
 * Only for the build and the host. The client reads its own edition from the page, and `virtual:editions` has the names
 * and pictures of all.
 */
export const editions: readonly Edition[] = names.map(editionNamed)

for (const { metadata, name } of editions) {
  const other = editions.find((edition) => edition.metadata.appId === metadata.appId)
  if (other?.name !== name) throw new Error(`The editions ${other?.name} and ${name} have the same appId.`)
}
