import { useApolloClient } from '@apollo/client/react'
import { useContext } from 'react'
import verifyEmailMutation from '../../../../contract/documents/VerifyEmail.graphql'
import type { MessageId } from '../../../../contract/MessageId'
import { oneKeyError } from '../../../../contract/ValidatedError'
import { MetadataContext } from '../../../core/contexts/contexts'
import { outcomeOfMutation } from '../../../core/graphql/outcomeOfMutation'
import { isWeb } from '../../../core/services/shell'
import { useForm } from '../../../ui/forms/useForm'
import { connectionFailed, errorKey, errorsOf, firstErrorOf } from '../../../ui/forms/validationErrors'
import type { Path } from '../../../ui/pages/Path'
import { useLocation } from '../../../ui/pages/router'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { useFinishSignIn } from '../../auth/signIn/useFinishSignIn'
import {
  pageVerifyEmailAddressAlreadyVerifiedRoute,
  pageVerifyEmailAddressTokenExpiredRoute,
  pageVerifyEmailAddressTokenInvalidRoute,
} from './emailPages'

/** The errors that the password field shows, the most important one first. All other errors are about the link. */
export const passwordErrorTextIds: Readonly<Record<string, MessageId>> = {
  passwordRequired: 'global.validation.password.any.empty',
  invalidPassword: 'Incorrect_Password',
  expiredTempPassword: 'Expired_Temp_Password',
  emailExists: 'Email_Already_In_Use',
  rateLimitExceeded: 'global.validation.default.rateLimitExceeded.any.invalid',
  rateLimitExceededHour: 'global.validation.default.rateLimitExceededHour.any.invalid',
  rateLimitExceededDay: 'global.validation.default.rateLimitExceededDay.any.invalid',
}
export const passwordErrorKeys = Object.keys(passwordErrorTextIds)

interface MailedLink {
  readonly email: string
  readonly token: string
  readonly userID: string
}

/** Verifies the e-mail address to which the link was sent, and signs in users who know the password. */
export function useVerifyEmail({ email, token, userID }: MailedLink) {
  const client = useApolloClient()
  const { appId } = useContext(MetadataContext)
  const finishSignIn = useFinishSignIn('sign-in')
  const [path, navigate] = useLocation()

  return useForm<{ readonly password: string }>({
    name: 'verify-email',
    values: { password: '' },
    unansweredError: connectionFailed,
    validate: ({ password }) =>
      password ? { error: null, value: { password } } : { error: oneKeyError('passwordRequired') },
    submit: async ({ password }, requestID) => {
      const outcome = await outcomeOfMutation(client, {
        mutation: verifyEmailMutation,
        variables: { appId, email, isPhoneShell: !isWeb, password, token },
        context: { requestID },
        fetchPolicy: 'no-cache',
      })
      if (outcome.kind === 'unanswered') return outcome
      if (outcome.kind === 'done') {
        // After the sign-in, the page is rendered again and opens the dashboard.
        navigate(path as Path, { replace: true, state: { isDone: true } })
        return finishSignIn(outcome.value)
      }
      const errors = errorsOf(outcome.error)
      const shown = firstErrorOf(errors, [...passwordErrorKeys, 'serverError'])
      if (shown) return { kind: 'refused', error: oneKeyError(errorKey(shown)) }

      const expired = firstErrorOf(errors, ['tokenExpired'])
      const limit = expired?.context?.limit
      const link = { email, userID }
      navigate(
        firstErrorOf(errors, ['alreadyVerified'])
          ? expressRouteReverse(pageVerifyEmailAddressAlreadyVerifiedRoute, link)
          : expired
            ? expressRouteReverse(pageVerifyEmailAddressTokenExpiredRoute, { ...link, date: dateOf(limit) })
            : expressRouteReverse(pageVerifyEmailAddressTokenInvalidRoute, link),
        { replace: true },
      )
      return undefined
    },
  })
}

/** The host sends the time as a number or as text. */
const dateOf = (limit: unknown) => {
  const date = new Date(typeof limit === 'number' ? limit : String(limit))
  return Number.isNaN(date.getTime()) ? 'unknown' : date.toISOString()
}
