import { useEffect, useEffectEvent, useState } from 'react'
import {
  errorKeyOf,
  oneKeyError,
  serverError,
  type ValidatedError,
} from '../../../../contract/ValidatedError'
import { formatAgo } from '../../../locale/formats/formatAgo'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useLocale } from '../../../locale/messages/MessagesContext'
import { Button } from '../../../ui/controls/Button'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { CenteredSpinner } from '../../../ui/controls/CenteredSpinner'
import { CheckCircleIcon, ErrorIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { valuesOfCountry } from './newSignUpRecord'
import { readLinkData, type SignUpLinkData } from './readLinkData'
import { SignUpAccountExists } from './SignUpAccountExists'
import { useSignUpInput } from './SignUpInput'
import { SignUpStepFrame } from './SignUpStepFrame'
import { handlesOf, useSignUpCalls } from './signUpCalls'
import { pageUserSignUpSendEmailVerificationRoute } from './signUpPages'
import { pathAfterVerification } from './signUpStages'

/** The page that the link in the e-mail opens, often in a browser that has no data of the earlier steps. */
export function SignUpVerifyEmailStep() {
  const { data, token = '' } = useRouteParams()
  const [linkData] = useState(() => readLinkData(data))
  const { verifyEmail } = useSignUpCalls()
  const input = useSignUpInput()
  const [error, setError] = useState<ValidatedError | null>()

  const verify = async (link: SignUpLinkData) => {
    setError(undefined)
    const outcome = await verifyEmail({ appId: link.appId, email: link.email, token })
    // In this browser, the sign-up of this link may already be at a later step.
    const isKnown = input.get().values.email === link.email
    input.setValues({ ...(!isKnown && valuesOfCountry(link.countryCode)), ...handlesOf(link) })
    if (outcome.kind === 'done') input.setValues({ verification: token })
    setError(outcome.kind === 'done' ? null : outcome.kind === 'refused' ? outcome.error : serverError)
  }
  const handleOpening = useEffectEvent(() => {
    if (linkData) void verify(linkData)
  })
  useEffect(() => handleOpening(), [])

  return (
    <SignUpStepFrame stage="verification">
      {!linkData ? (
        <SignUpVerifyEmailFailure error={oneKeyError('data')} />
      ) : error === undefined ? (
        <CenteredSpinner />
      ) : error ? (
        <SignUpVerifyEmailFailure error={error} link={linkData} onRetry={() => void verify(linkData)} />
      ) : (
        <MessagePanel
          isResult
          icon={<CheckCircleIcon />}
          actions={
            <ButtonLink to={pathAfterVerification(linkData)} variant="contained">
              <FormattedMessage id="global.OK" />
            </ButtonLink>
          }
        >
          <FormattedMessage
            id="Verified_the_Email_Address_Email"
            values={{ email: <strong>{linkData.email}</strong> }}
          />
        </MessagePanel>
      )}
    </SignUpStepFrame>
  )
}

interface FailureProps {
  readonly error: ValidatedError
  /** Undefined if the link is damaged. Then the user must start again. */
  readonly link?: SignUpLinkData
  readonly onRetry?: () => void
}

function SignUpVerifyEmailFailure({ error, link, onRetry }: FailureProps) {
  const locale = useLocale()
  const key = errorKeyOf(error)
  if (link && key === 'emailExists') return <SignUpAccountExists email={link.email} />
  const expiredAt = key === 'tokenExpired' ? Number(error.details[0]?.context?.limit) : 0
  return (
    <MessagePanel
      isResult
      icon={<ErrorIcon />}
      actions={
        !link ? (
          <ButtonLink to="/user/sign-up" variant="contained">
            <FormattedMessage id="global.Sign_Up" />
          </ButtonLink>
        ) : key === 'invalidToken' || key === 'tokenExpired' ? (
          <ButtonLink
            replace
            to={expressRouteReverse(pageUserSignUpSendEmailVerificationRoute, { type: link.type })}
            variant="contained"
          >
            <FormattedMessage id="global.Resend" />
          </ButtonLink>
        ) : (
          <Button variant="contained" onClick={onRetry}>
            <FormattedMessage id="Retry" />
          </Button>
        )
      }
    >
      {expiredAt ? (
        <FormattedMessage
          id="global.Your_email_verification_code_expired_Ago"
          values={{ ago: formatAgo(locale, expiredAt) }}
        />
      ) : (
        <FormattedMessage
          id="Failed_to_verify_Email_Address_Email"
          values={{ email: <strong>{link?.email ?? '…'}</strong> }}
        />
      )}
    </MessagePanel>
  )
}
