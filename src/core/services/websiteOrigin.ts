import type { EditionMetadata } from '../../../contract/pageConfig'
import { isWeb } from './shell'

/** Where the client's pages can be opened from outside of it; a phone app has no address of its own. */
export const websiteOrigin = ({ appSettings }: Pick<EditionMetadata, 'appSettings'>) =>
  isWeb ? location.origin : `https://${appSettings.WEBSITE_URL}`
