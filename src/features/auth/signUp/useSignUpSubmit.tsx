/*
 * Carries out the end of a sign-up for whichever step shows it. The record is validated,
 * optionally checked against existing users by `prepare`, agreed to in a dialog and then sent by
 * `signUp`, after which the user is signed in. Refusals that concern the e-mail address or phone
 * number lead back to the first step through the shared input; others stay with the current form.
 * The caller must render the returned `dialogs` along with its form.
 */
import { useApolloClient } from '@apollo/client/react'
import { useContext, useState } from 'react'
import credentialsTakenQuery from '../../../../contract/documents/CredentialsTakenQuery.graphql'
import signUpMutation from '../../../../contract/documents/SignUp.graphql'
import { needsKyc } from '../../../../contract/needsKyc'
import { errorKeyOf, oneKeyError, type ValidatedError } from '../../../../contract/ValidatedError'
import { MetadataContext } from '../../../core/contexts/contexts'
import { getDeviceId } from '../../../core/device/getDeviceId'
import { outcomeOfMutation } from '../../../core/graphql/outcomeOfMutation'
import type { Outcome } from '../../../core/services/outcomeOf'
import { isWeb } from '../../../core/services/shell'
import { useLocale } from '../../../locale/messages/MessagesContext'
import { AgreementDialog } from '../../../ui/controls/AgreementDialog'
import type { FormOutcome } from '../../../ui/forms/submitForm'
import { useAgreedForm } from '../../../ui/forms/useAgreedForm'
import { useLocation } from '../../../ui/pages/router'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { useFinishSignIn } from '../signIn/useFinishSignIn'
import { FurtherAgreement } from './FurtherAgreement'
import { SignUpBlockedDialog } from './SignUpBlockedDialog'
import { useSignUpInput } from './SignUpInput'
import type { SignUpRecord } from './SignUpRecord'
import { pageUserSignUpAccountRoute, pageUserSignUpMoreInfoRoute } from './signUpPages'
import type { SignUpRequest } from './validateSignUp'

/** Errors that only the first step can correct, with another e-mail address or number, or a new verification. */
const handleErrorKeys = [
  'countryCode',
  'currencyCode',
  'email',
  'emailExists',
  'phoneCountryCallingCode',
  'phoneExists',
  'phoneNumber',
  'phoneNumberBlocked',
  'phoneNumberTooLong',
  'phoneNumberTooShort',
  'tokenExpired',
  'userArchived',
]

/**
 * The end of a sign-up, for each step that may be the last. Checks the answers, asks the user to agree to the terms and
 * creates the user. With `skipKYC`, countries that ask for more open the next step instead.
 */
export function useSignUpSubmit({ skipKYC }: { readonly skipKYC: boolean }) {
  const client = useApolloClient()
  const edition = useContext(MetadataContext)
  const { appId } = edition
  const locale = useLocale()
  const [, navigate] = useLocation()
  const finishSignIn = useFinishSignIn('sign-up')
  const input = useSignUpInput()
  const [isBlocked, setIsBlocked] = useState(false)

  // Decides where a refusal is shown. It uses `form`, which is declared further down; that works
  // because it only runs after the render has finished.
  const refusalOfHandles = (error: ValidatedError): Outcome<never> | undefined => {
    // An error without a key becomes '', which is not in the list, so it is shown in the current
    // form.
    if (!handleErrorKeys.includes(errorKeyOf(error) ?? '')) return { kind: 'refused', error }
    // The error has to travel in the shared values, because this form is left behind by the
    // navigation. Returning undefined then ends the submission without an error here.
    form.setValues({ refusedHandles: error })
    navigate(expressRouteReverse(pageUserSignUpAccountRoute, { type: form.values.type }))
    return undefined
  }

  // Runs only with `skipKYC`, to report a taken address or number before the user goes any
  // further.
  const prepare = async (request: SignUpRequest): Promise<FormOutcome> => {
    const { email, phone } = request
    const variables = { appId, email, phone }
    // Whether credentials are taken can change between two attempts, so the cache is bypassed. A
    // failed query is turned into missing data and ends as 'unanswered' below.
    const { data } = await client
      .query({ query: credentialsTakenQuery, variables, fetchPolicy: 'no-cache' })
      .catch(() => ({ data: undefined }))
    if (!data) return { kind: 'unanswered' }
    const taken = data.credentialsTaken
    if (taken.error) return { kind: 'refused', error: taken.error }
    // The address is looked at first: if both it and the number are taken, only 'emailExists' is
    // reported.
    if (taken.result?.email) return refusalOfHandles(oneKeyError('emailExists'))
    if (taken.result?.phone) return refusalOfHandles(oneKeyError('phoneExists'))
    // 'done' lets the submission continue here. Countries that need KYC get undefined instead,
    // after opening the next step, so no user is created yet.
    if (!needsKyc(request.countryCode)) return { kind: 'done', value: null }
    navigate(expressRouteReverse(pageUserSignUpMoreInfoRoute, { type: request.type }))
    return undefined
  }

  const signUp = async (request: SignUpRequest, requestID: string) => {
    const who = { appId, deviceId: await getDeviceId(), isPhoneShell: !isWeb, localesPreferred: [locale] }
    const outcome = await outcomeOfMutation(client, {
      mutation: signUpMutation,
      variables: { input: { ...who, ...request } },
      context: { requestID },
    })
    if (outcome.kind === 'unanswered') return outcome
    if (outcome.kind === 'refused') {
      // This refusal is explained in a dialog of its own, so the form gets no error. The other
      // refusals are sorted by `refusalOfHandles`.
      if (errorKeyOf(outcome.error) !== 'blockedForNameAndDOBMatch') return refusalOfHandles(outcome.error)
      setIsBlocked(true)
      return undefined
    }
    // The e-mail address serves as the handle for signing in, and comes after the spread so that
    // it takes precedence.
    return finishSignIn({ ...outcome.value, handle: request.email })
  }

  const { agreement, form } = useAgreedForm<SignUpRecord, SignUpRequest>({
    name: 'sign-up',
    values: input,
    // KYC answers are left out only if a later step will ask for them. With `skipKYC` set and a
    // country that does not need KYC, this step is the last, so the KYC part is checked here.
    validate: async (record) =>
      (await import('./validateSignUp')).validateSignUp(record, {
        edition,
        skipKYC: skipKYC && needsKyc(record.countryCode),
      }),
    ...(skipKYC && { prepare }),
    submit: signUp,
  })

  const { countryCode } = form.values
  const dialogs = (
    <>
      <AgreementDialog
        {...agreement}
        countryCode={countryCode}
        further={<FurtherAgreement countryCode={countryCode} />}
      />
      <SignUpBlockedDialog open={isBlocked} onRequestComplete={() => setIsBlocked(false)} />
    </>
  )
  return { dialogs, form }
}
