import type { EditionMetadata } from '../../../contract/pageConfig'
import { isWeb } from './shell'

/**
 * The origin for links to the client's pages from outside. A phone app has none of its own, so it uses the edition's
 * website.
 */
export const websiteOrigin = ({ appSettings }: Pick<EditionMetadata, 'appSettings'>) =>
  isWeb ? location.origin : `https://${appSettings.WEBSITE_URL}`
