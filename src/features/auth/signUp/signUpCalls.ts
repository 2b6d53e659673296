/*
 * Offers the server calls that verify the contact details of a sign-up, and the helpers that cut a
 * record down to the fields those calls need. Each call passes through `run`, which turns the
 * answer into an `Outcome`, so callers look at its `kind` instead of catching errors of their own.
 * Most calls get the app and the locale added by `withInput`.
 */
import type { TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useContext } from 'react'
import claimCredentialsDocument from '../../../../contract/documents/SignUpClaimCredentials.graphql'
import confirmMobileCodeDocument from '../../../../contract/documents/SignUpConfirmMobileCode.graphql'
import requestMobileCodeDocument from '../../../../contract/documents/SignUpRequestMobileCode.graphql'
import sendEmailVerificationDocument from '../../../../contract/documents/SignUpSendEmailVerification.graphql'
import verifyEmailDocument from '../../../../contract/documents/SignUpVerifyEmail.graphql'
import { serverError, type ValidatedError } from '../../../../contract/ValidatedError'
import { MetadataContext } from '../../../core/contexts/contexts'
import { outcomeOfMutation } from '../../../core/graphql/outcomeOfMutation'
import type { Outcome } from '../../../core/services/outcomeOf'
import { useLocale } from '../../../locale/messages/MessagesContext'
import type { SignUpRecord } from './SignUpRecord'

interface Answer {
  readonly error: ValidatedError | null
  readonly success: boolean | null
}
/**
 * The answer sits under the name of the mutation's own field, hence a record with any key.
 */
type Mutation<Variables> = TypedDocumentNode<Record<string, Answer | null>, Variables>

type PhoneOfSignUp = Pick<SignUpRecord, 'phoneCountryCallingCode' | 'phoneNumber'>
export type HandlesOfSignUp = PhoneOfSignUp &
  Pick<SignUpRecord, 'countryCode' | 'currencyCode' | 'email' | 'type'>

/** Returns only the fields that a claim sends. */
export const handlesOf = (record: HandlesOfSignUp): HandlesOfSignUp => ({
  ...phoneOf(record),
  countryCode: record.countryCode,
  currencyCode: record.currencyCode,
  email: record.email,
  type: record.type,
})
/**
 * Callers pass whole records here. Picking the two fields by name keeps the rest, such as the
 * password, out of the request.
 */
export const phoneOf = ({ phoneCountryCallingCode, phoneNumber }: PhoneOfSignUp): PhoneOfSignUp => ({
  phoneCountryCallingCode,
  phoneNumber,
})

/** The calls that verify a phone number or an e-mail address. */
export function useSignUpCalls() {
  const client = useApolloClient()
  const { appId } = useContext(MetadataContext)
  const localesPreferred = useLocale()

  const run = async <Variables extends object>(
    mutation: Mutation<Variables>,
    variables: Variables,
    requestID?: string,
  ): Promise<Outcome<Answer>> => {
    // Without a request ID no context is passed at all, rather than one with an undefined ID.
    const context = requestID ? { requestID } : undefined
    const outcome = await outcomeOfMutation(client, { mutation, variables, context })
    // An answer can arrive without the server having done what was asked. If `success` is false or
    // null, the outcome becomes a refusal with the general server error, so 'done' reliably means
    // success.
    const isEmpty = outcome.kind === 'done' && !outcome.value.success
    return isEmpty ? { kind: 'refused', error: serverError } : outcome
  }
  // `input` is spread last and sent with all the properties it has at run time, because the type
  // does not strip extra ones. Callers therefore narrow a record first, with `phoneOf` or
  // `handlesOf`.
  const withInput =
    <Input extends object>(document: Mutation<{ input: object }>) =>
    (input: Input, requestID?: string) =>
      run(document, { input: { appId, localesPreferred, ...input } }, requestID)

  return {
    claimCredentials: withInput<HandlesOfSignUp>(claimCredentialsDocument),
    confirmMobileCode: withInput<PhoneOfSignUp & { confirmCode: string }>(confirmMobileCodeDocument),
    requestMobileCode: withInput<PhoneOfSignUp>(requestMobileCodeDocument),
    sendEmailVerification: withInput<HandlesOfSignUp>(sendEmailVerificationDocument),
    // Takes the app ID from its caller instead of the metadata, and sends its variables directly,
    // without the `input` wrapper and the locale.
    verifyEmail: (variables: { appId: number; email: string; token: string }) =>
      run(verifyEmailDocument, variables),
  }
}
