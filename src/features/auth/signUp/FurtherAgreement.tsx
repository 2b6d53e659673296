import type { MessageId } from '../../../../contract/MessageId'
import { AndAgreement } from '../../../ui/controls/AgreementDialog'
import type { Route } from '../../../ui/pages/Route'
import { expressRouteReverse } from '../../../ui/pages/routes'

type AgreementRoute = Extract<Route, `/legal/:countryCode/${string}`>

const furtherAgreements: Readonly<Record<string, { route: AgreementRoute; textId: MessageId }>> = {
  MX: { route: '/legal/:countryCode/enrollment-contract/:printPage?', textId: 'global.Enrollment_Contract' },
  PH: {
    route: '/legal/:countryCode/consent-to-electronic-disclosures',
    textId: 'global.Electronic Disclosures Consent',
  },
}

/** The agreement that new users in some countries must accept besides the terms. */
export function FurtherAgreement({ countryCode }: { readonly countryCode: string }) {
  const further = furtherAgreements[countryCode]
  if (!further) return null
  const path = expressRouteReverse(further.route, { countryCode })
  return <AndAgreement path={path} textId={further.textId} />
}
