/*
 * Lists links to the legal documents for the country in the URL, with a country select above them
 * if the query asks for it. Choosing a country only navigates. The new code in the path then
 * decides about the titles, the Mexican contract and the card agreements, so the page keeps no
 * state of its own.
 */
import Card from '@mui/material/Card'
import { type ReactNode, useContext } from 'react'
import { useSearch } from 'wouter'
import { MetadataContext } from '../../core/contexts/contexts'
import { useLocale, useMessages } from '../../locale/messages/MessagesContext'
import {
  BillsIcon,
  CardIcon,
  CheckCircleIcon,
  DocumentIcon,
  MailIcon,
  ShieldIcon,
} from '../../ui/controls/icons'
import { SelectField } from '../../ui/forms/SelectField'
import { MenuRow } from '../../ui/layout/MenuRow'
import type { Path } from '../../ui/pages/Path'
import { useRouteParams } from '../../ui/pages/RouteParamsContext'
import { useLocation } from '../../ui/pages/router'
import { expressRouteReverse } from '../../ui/pages/routes'
import { withPageDefaults } from '../../ui/pages/withPageDefaults'
import { findLegalDocument } from './findLegalDocument'
import { availableCountries, type LegalDocumentName } from './legalDocuments'
import { documentPages } from './legalPages'

function LegalAgreementsMenu() {
  const { appName } = useContext(MetadataContext)
  const locale = useLocale()
  const { countryCode = '' } = useRouteParams()
  // Users with the Mexican locale get the Mexican titles and the enrollment contract even if the
  // URL names another country or none.
  const isMexican = locale === 'es-MX' || countryCode === 'MX'
  // Only the presence of the parameter counts, not its value: "?selector" is enough.
  const hasSelector = new URLSearchParams(useSearch()).getAll('selector').length === 1

  const row = (name: LegalDocumentName, icon: ReactNode) => {
    const { mexicanTitle, route, title } = documentPages[name]
    // A document without a Mexican title keeps its general one in Mexico too.
    const textId = (isMexican && mexicanTitle) || title
    return <MenuRow icon={icon} textId={textId} to={expressRouteReverse(route, { countryCode })} />
  }
  /** A card agreement is only shown for the country that it was written for. */
  const cardRow = (name: LegalDocumentName) =>
    findLegalDocument({ appName, countryCode, isStrict: true, locale, name }) && row(name, <CardIcon />)

  return (
    <>
      {hasSelector && <CountrySelect countryCode={countryCode} />}
      <Card component="ul" sx={{ m: 0, p: 0 }}>
        {isMexican && row('userEnrollmentContract', <DocumentIcon />)}
        {row('userAgreement', <DocumentIcon />)}
        {row('privacyPolicy', <ShieldIcon />)}
        {row('eConsent', <MailIcon />)}
        {cardRow('cardholderAgreement')}
        {cardRow('vipCardholderAgreement')}
        {row('feesLimits', <BillsIcon />)}
        {row('licenses', <CheckCircleIcon />)}
      </Card>
    </>
  )
}

/**
 * A code from the URL that isn't among the available countries leaves the select empty instead of
 * giving it a value without an option.
 */
function CountrySelect({ countryCode }: { readonly countryCode: string }) {
  const messages = useMessages()
  const [, navigate] = useLocation()
  const search = useSearch()
  return (
    <SelectField
      name="country"
      label="global.Country"
      value={availableCountries.includes(countryCode) ? countryCode : ''}
      options={availableCountries.map((code) => ({
        value: code,
        label: messages.textOr(`countries.${code}`, code),
      }))}
      onChange={(code) => {
        const path = expressRouteReverse('/legal/:countryCode', { countryCode: code })
        // The query is carried over. Without it, the "selector" parameter would be lost and the
        // select would disappear after the first choice.
        navigate(`${path}?${search}` as Path)
      }}
    />
  )
}

export default withPageDefaults({ userAuthentication: null })(LegalAgreementsMenu)
