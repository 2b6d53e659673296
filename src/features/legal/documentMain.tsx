/*
 * Makes the page of a legal document. The edition, the country in the URL, the locale and the user
 * decide which text fits, and its import function goes to loadableMain. If no text fits, the page
 * counts as not found.
 */
import { useContext } from 'react'
import { MetadataContext, UserContext } from '../../core/contexts/contexts'
import { useLocale } from '../../locale/messages/MessagesContext'
import { loadableMain } from '../../ui/pages/loadableMain'
import PageNotFoundMain from '../../ui/pages/notFound/PageNotFoundMain'
import { useRouteParams } from '../../ui/pages/RouteParamsContext'
import { withPageDefaults } from '../../ui/pages/withPageDefaults'
import { findLegalDocument } from './findLegalDocument'
import type { LegalDocumentName } from './legalDocuments'
import { personalValues } from './personalValues'

/** The screen of a document's page. */
export const documentMain = (name: LegalDocumentName) =>
  withPageDefaults({ userAuthentication: null })(() => <FittingText name={name} />)

/** The version of the document for the country in the URL. */
function FittingText({ name }: { readonly name: LegalDocumentName }) {
  const { appName } = useContext(MetadataContext)
  const user = useContext(UserContext)
  const locale = useLocale()
  const { countryCode = '' } = useRouteParams()
  // Here it only matters whether there are personal values, because this can lead to another
  // variant of the text. LegalDocument gets the values again to fill them in.
  const isPersonal = personalValues(user, locale) !== null
  const importText = findLegalDocument({ appName, countryCode, isPersonal, locale, name })
  if (!importText) return <PageNotFoundMain />
  const Text = loadableMain(importText)
  return <Text />
}
