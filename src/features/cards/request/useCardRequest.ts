import { useApolloClient } from '@apollo/client/react'
import { useContext, useEffect, useEffectEvent, useState } from 'react'
import { AccountFields } from '../../../../contract/documents/fragments.graphql'
import requestMutation from '../../../../contract/documents/RequestDebitCard.graphql'
import pollMutation from '../../../../contract/documents/RequestDebitCardPoll.graphql'
import { ACCOUNT_STATUS, KYC_STATUS, SUB_ACCOUNT_TYPE } from '../../../../contract/enumerations'
import { serverError } from '../../../../contract/ValidatedError'
import { ConfigContext, EventsContext, UserContext } from '../../../core/contexts/contexts'
import { outcomeOfMutation } from '../../../core/graphql/outcomeOfMutation'
import { type AccountPatch, publish } from '../../../core/services/AppEvent'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { useAgreedForm } from '../../../ui/forms/useAgreedForm'
import { useForm } from '../../../ui/forms/useForm'
import { useLeftForm } from '../../../ui/forms/useLeftForm'
import { verifyInBrowser } from '../../identity/verifyInBrowser'
import { addressLines } from './addressLines'

const emptyInput = {
  dateOfBirth: '',
  socialSecurityNumber: '',
  confirmSocialSecurityNumber: '',
  addressConfirmed: false,
}
export type CardRequestInput = typeof emptyInput

/** Requests a debit card. Call this hook above the screens, because an answer can replace one screen with the next. */
export function useCardRequest() {
  const client = useApolloClient()
  const config = useContext(ConfigContext)
  const events = useContext(EventsContext)
  const formatMessage = useFormatMessage()
  const { accounts, address, id: userId } = useContext(UserContext)
  const card = accounts.find(({ accountTypeID }) => accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD)

  const mayHaveNews =
    card?.kycStatusInt === KYC_STATUS.PENDING || card?.accountStatusID === ACCOUNT_STATUS.PENDING
  const [isAsking, setIsAsking] = useState(mayHaveNews)
  const [isBlocked, setIsBlocked] = useState(false)

  const bring = (data: AccountPatch) => publish(events, { name: 'wallet.subaccounts.update.success', data })

  const { agreement, form } = useAgreedForm<CardRequestInput, { dob: number; ssn: string }>({
    name: 'wallet.debit.request',
    values: useLeftForm(emptyInput),
    validate: async (input) => (await import('./validateCardRequest')).validateCardRequest(input),
    submit: async (request, requestID) => {
      setIsAsking(true)
      try {
        const outcome = await outcomeOfMutation(client, {
          mutation: requestMutation,
          variables: { ...request, address: addressLines(address).join(', '), userId },
          context: { requestID },
          // Otherwise the cache would store the Social Security number together with the answer.
          fetchPolicy: 'no-cache',
        })
        if (outcome.kind === 'unanswered') {
          // If only the answer was lost, the reloaded account shows the requested card.
          events.next({ name: 'cache.fetch.user' })
          return outcome
        }
        form.setValues(emptyInput)
        if (outcome.kind === 'refused') return outcome
        if (!outcome.value.account) return { kind: 'refused', error: serverError }
        await bring(outcome.value.account)
        return undefined
      } finally {
        setIsAsking(false)
      }
    },
  })

  const news = useForm({
    name: 'wallet.debit.request',
    values: { retry: false },
    canBeLeft: true,
    submit: async ({ retry }) => {
      setIsAsking(true)
      try {
        const processing = card?.kycStatusInt === KYC_STATUS.PROCESSING
        // Sent without `requestID`: for a repeated id, the host would return its earlier answer again.
        const outcome = await outcomeOfMutation(client, {
          mutation: pollMutation,
          variables: { processing, retry, userId },
          fetchPolicy: 'no-cache',
        })
        if (outcome.kind !== 'done') return outcome
        if (!outcome.value.account) return { kind: 'refused', error: serverError }
        await bring(outcome.value.account)
        return undefined
      } finally {
        setIsAsking(false)
      }
    },
  })
  const askForNews = (retry = false) => {
    news.setValues({ retry })
    return news.submit()
  }

  const askOnOpening = useEffectEvent(() => {
    if (mayHaveNews) void askForNews()
  })
  useEffect(() => askOnOpening(), [])

  const sendPhotos = async () => {
    if (!card?.kycUrl) return askForNews()
    const { accountID, kycStatusInt, kycUrl } = card
    setIsBlocked(false)
    const result = await verifyInBrowser({
      url: kycUrl,
      origin: new URL(config.identityOrigin || config.location.url).origin,
      appId: config.metadata.appId,
      closeLabel: formatMessage('global.Cancel'),
    })
    if (result === 'unsafe') return news.handleValidationError(serverError)
    if (result === 'blocked') {
      setIsBlocked(true)
      return
    }
    // The host may have updated the account meanwhile. Its word counts more than the result from the closed window.
    const latest = client.cache.readFragment({ id: `UserAccount:${accountID}`, ...AccountFields })
    if (latest?.kycStatusInt !== kycStatusInt || latest.kycUrl !== kycUrl) return
    await bring({
      accountID,
      kycStatusInt: result === 'success' ? KYC_STATUS.PROCESSING : KYC_STATUS.FAILURE,
    })
  }

  return {
    agreement,
    askForNews,
    card,
    errorText: news.generalErrorText(),
    form,
    isAsking,
    isBlocked,
    sendPhotos,
  }
}

export type CardRequest = ReturnType<typeof useCardRequest>
