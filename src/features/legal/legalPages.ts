/*
 * Builds the page definitions for the legal menu and for the single documents. documentPages ties
 * each document name to a route and a title, and legalPages turns these entries into pages that
 * load their content on demand. The short addresses go through ownCountry, which fills in the
 * country code and keeps the query.
 */
import type { MessageId } from '../../../contract/MessageId'
import { PageBackButton } from '../../ui/controls/PageBackButton'
import { PrintIconButton } from '../../ui/controls/PrintIconButton'
import type { PageDefinition, RedirectOptions } from '../../ui/pages/PageDefinition'
import type { Path } from '../../ui/pages/Path'
import type { Route } from '../../ui/pages/Route'
import { expressRouteReverse } from '../../ui/pages/routes'
import type { LegalDocumentName } from './legalDocuments'

interface DocumentPage {
  /**
   * Extract keeps only the known routes with something after the country code, so a misspelled
   * route or the menu's own route doesn't compile.
   */
  readonly route: Extract<Route, `/legal/:countryCode/${string}`>
  readonly title: MessageId
  /** The document's title in Mexico. */
  readonly mexicanTitle?: MessageId
}

/**
 * The Record type demands a page for each document name, even if no country has a text for it.
 */
export const documentPages: Readonly<Record<LegalDocumentName, DocumentPage>> = {
  cardholderAgreement: {
    route: '/legal/:countryCode/cardholder-agreement',
    title: 'global.Debit_Card_Cardholder_Agreement',
  },
  eConsent: {
    route: '/legal/:countryCode/consent-to-electronic-disclosures',
    title: 'global.Consent_to_Receive_Electronic_Disclosures',
  },
  feesLimits: { route: '/legal/:countryCode/fees-limits', title: 'global.Fees_And_Limits' },
  licenses: { route: '/legal/:countryCode/licenses', title: 'global.Licenses' },
  privacyPolicy: { route: '/legal/:countryCode/privacy-policy', title: 'global.Privacy_Policy' },
  userAgreement: {
    route: '/legal/:countryCode/user-agreement/:printPage?',
    title: 'global.User_Agreement',
    mexicanTitle: 'Terms_And_Conditions',
  },
  userEnrollmentContract: {
    route: '/legal/:countryCode/enrollment-contract/:printPage?',
    title: 'global.Enrollment_Contract',
  },
  vipCardholderAgreement: {
    route: '/legal/:countryCode/vip-cardholder-agreement',
    title: 'global.APP_NAME_VIP_Cardholder_Agreement',
  },
}

/** Redirects a short address to the documents of the user's country. */
const ownCountry =
  (route: '/legal/:countryCode' | DocumentPage['route']) =>
  ({ countryCode, search }: RedirectOptions) => {
    const path = expressRouteReverse(route, { countryCode })
    // The search text is expected without its question mark: "a=1" gives the path followed by
    // "?a=1", and an empty one adds nothing. The cast is needed because a template string has only
    // the type string.
    return (search ? `${path}?${search}` : path) as Path
  }

export const legalPages: readonly PageDefinition[] = [
  {
    route: '/legal/:countryCode',
    title: 'global.Legal Agreements',
    example: { countryCode: 'US' },
    importMain: () => import('./LegalAgreementsMenu'),
    redirects: [
      { from: '/legal', to: ownCountry('/legal/:countryCode') },
      { from: '/privacy-policy', to: ownCountry(documentPages.privacyPolicy.route) },
    ],
    AppBarIconElementLeft: PageBackButton,
  },
  ...Object.entries(documentPages).map(
    ([name, { mexicanTitle, route, title }]): PageDefinition => ({
      route,
      // Only the user agreement has a Mexican title. For the other documents the first part is
      // undefined in Mexico too, so the general title is used.
      title: (_, { countryCode }) => (countryCode === 'MX' && mexicanTitle) || title,
      example: { countryCode: 'US' },
      importMain: async () => {
        const { documentMain } = await import('./documentMain')
        // Object.entries widens the keys to string, hence the cast. The result is wrapped as a
        // default export, so it has the same shape as an imported page module.
        return { default: documentMain(name as LegalDocumentName) }
      },
      AppBarIconElementLeft: PageBackButton,
      AppBarIconElementRight: PrintIconButton,
    }),
  ),
]
