import { needsKyc } from '../../../../contract/needsKyc'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { pageUserSignUpProfileRoute, pageUserSignUpVerifyIdRoute } from './signUpPages'

export type SignUpStage = 'account' | 'verification' | 'idScan' | 'profile' | 'moreInfo'

const SIGN_UP_ID_SCAN_COUNTRIES = ['MX']

/** The stages of a sign-up in this country. The two ways to verify count as one stage. */
export const stagesOf = (countryCode: string): readonly SignUpStage[] => [
  'account',
  'verification',
  ...(SIGN_UP_ID_SCAN_COUNTRIES.includes(countryCode) ? (['idScan'] as const) : []),
  'profile',
  ...(needsKyc(countryCode) ? (['moreInfo'] as const) : []),
]

/** The next page once the phone number or e-mail address is verified. */
export const pathAfterVerification = ({ countryCode, type }: { countryCode: string; type: number }) =>
  stagesOf(countryCode).includes('idScan')
    ? pageUserSignUpVerifyIdRoute
    : expressRouteReverse(pageUserSignUpProfileRoute, { type })
