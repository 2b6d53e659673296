import { useApolloClient } from '@apollo/client/react'
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useSearch } from 'wouter'
import confirmMutation from '../../../../contract/documents/BankLinkPlaidConfirm.graphql'
import { oneKeyError } from '../../../../contract/ValidatedError'
import { ConfigContext, EventsContext, MetadataContext } from '../../../core/contexts/contexts'
import { outcomeOfMutation } from '../../../core/graphql/outcomeOfMutation'
import { publish } from '../../../core/services/AppEvent'
import { persistentStorage } from '../../../core/services/persistentStorage'
import { remoteLog } from '../../../core/services/remoteLog'
import { isWeb, shell } from '../../../core/services/shell'
import { websiteOrigin } from '../../../core/services/websiteOrigin'
import { useFormatMessage, useLocale } from '../../../locale/messages/MessagesContext'
import { useForm } from '../../../ui/forms/useForm'
import type { Path } from '../../../ui/pages/Path'
import { useLocation } from '../../../ui/pages/router'
import { useSubmitting } from '../../../ui/pages/VisitContext'
import { andReturnTo, usePageAfterLinking } from '../afterLinking'
import { forgetPlaid } from './forgetPlaid'
import { openPlaid, type PlaidAccount, type PlaidError } from './loadPlaid'
import { usePlaidAccess } from './usePlaidAccess'

const environments = { production: 'production', staging: 'development', development: 'sandbox' } as const

/** In ms. Gives the page time to settle after the user has returned from the bank. */
const resumeDelay = 2000

const logError = (errorData: object) =>
  remoteLog.queue('error', { type: 'wallet.banklink.plaid.error', errorData })

/** Links a bank: opens Plaid's dialog, continues after the bank's own sign-in, and sends the result to the host. */
export function usePlaidLink(script: string) {
  const client = useApolloClient()
  const { env } = useContext(ConfigContext)
  const events = useContext(EventsContext)
  const metadata = useContext(MetadataContext)
  const formatMessage = useFormatMessage()
  const language = useLocale().slice(0, 2)
  const [, navigate] = useLocation()
  const pageAfter = usePageAfterLinking()
  const isSubmitting = useSubmitting()
  const stateInAddress = new URLSearchParams(useSearch()).get('oauth_state_id')

  const { access, prepare } = usePlaidAccess(script)
  const [isOpen, setOpen] = useState(false)
  const [hasPlaidFailed, setPlaidFailed] = useState(false)
  const [linkedBank, setLinkedBank] = useState('')
  /** The `oauth_state_id` with which the user has returned from the bank's own sign-in. */
  const [stateID, setStateID] = useState<string | null>(null)
  /** Closes the last dialog. */
  const close = useRef<(() => void) | null>(null)

  const form = useForm({
    name: 'wallet.account.link',
    values: { accountID: '', token: '', bankName: '' },
    unansweredError: oneKeyError('linkingUnanswered'),
    submit: async ({ bankName, ...variables }, requestID) => {
      const options = { mutation: confirmMutation, variables, context: { requestID } }
      const outcome = await outcomeOfMutation(client, options)
      if (outcome.kind === 'refused') logError(outcome.error)
      if (outcome.kind !== 'done') return outcome
      const { bank } = outcome.value
      if (!bank) return { kind: 'unanswered' }
      await publish(events, { name: 'wallet.banks.add.success', data: bank })
      setLinkedBank(bankName)
      return undefined
    },
  })

  const confirm = (token: string, { account_id, accounts, institution }: PlaidAccount) => {
    const accountID = accounts[0]?.id ?? account_id ?? ''
    setOpen(false)
    // The link token is used up, whether or not the host accepts the bank.
    forgetPlaid()
    form.setValues({ accountID, token, bankName: institution?.name || formatMessage('bank') })
    void form.submit()
  }

  const handleExit = (error: PlaidError | null) => {
    void persistentStorage.remove('plaid.openOauth')
    setOpen(false)
    if (error?.oauth_state_id) setStateID(error.oauth_state_id)
    else if (error) {
      logError(error)
      setPlaidFailed(true)
      void persistentStorage.remove('plaid.linktoken').then(prepare)
    }
  }

  /** `bankState` is the `oauth_state_id` that the bank's own sign-in has returned. */
  const open = (bankState?: string) => {
    if (typeof access === 'string') return
    setOpen(true)
    setPlaidFailed(false)
    close.current?.()
    close.current = openPlaid(access.plaid, {
      token: access.token,
      receivedRedirectUri:
        bankState && `${websiteOrigin(metadata)}/plaid-oauth?oauth_state_id=${encodeURIComponent(bankState)}`,
      onEvent: (name) => {
        if (name !== 'OPEN_OAUTH') return
        void persistentStorage.set('plaid.openOauth', true)
        if (pageAfter) void persistentStorage.set('plaid.pageAfter', pageAfter)
        else void persistentStorage.remove('plaid.pageAfter')
      },
      onExit: handleExit,
      onSuccess: confirm,
      ...(isWeb && {
        clientName: metadata.appName,
        env: environments[env],
        language: ['es', 'fr'].includes(language) ? language : 'en',
        product: ['auth'],
      }),
    })
  }

  useEffect(() => () => close.current?.(), [])

  useEffect(() => {
    if (stateInAddress) {
      setStateID(stateInAddress)
      return
    }
    const readStored = () =>
      void persistentStorage.get('oauth_state_id').then((stored) => stored && setStateID(String(stored)))
    readStored()
    // The browser may show this page again as it was when the user left for the bank, without loading it.
    const handleShow = (event: PageTransitionEvent) => event.persisted && readStored()
    window.addEventListener('pageshow', handleShow)
    return () => window.removeEventListener('pageshow', handleShow)
  }, [stateInAddress])

  const resume = useEffectEvent(async (id: string) => {
    setStateID(null)
    const wanted = await persistentStorage.get('plaid.pageAfter')
    // Only continue if the user went to the bank from here. Opening a URL must not be enough to link a bank.
    if (close.current || (typeof access === 'object' && access.isKept)) open(id)
    // The token is gone: another window has linked a bank meanwhile, or too much time has passed.
    else setPlaidFailed(true)
    await persistentStorage.remove('oauth_state_id')
    const page = '/wallet/banks/link/plaid'
    navigate(wanted ? andReturnTo(String(wanted) as Path, page) : page, { replace: true })
  })
  const isReady = typeof access === 'object'
  useEffect(() => {
    if (!isReady || !stateID) return
    const timer = setTimeout(() => void resume(stateID), resumeDelay)
    return () => clearTimeout(timer)
  }, [isReady, stateID])

  // On a phone, the bank's own sign-in opens in another app or page. A link from there returns to the wallet.
  const leaveForBank = useEffectEvent(async () => {
    if (!(await persistentStorage.get('plaid.openOauth'))) return
    void persistentStorage.remove('plaid.openOauth')
    close.current?.()
    navigate('/dashboard', { replace: true })
  })
  useEffect(() => shell?.app.onPause(() => void leaveForBank()), [])

  return {
    form,
    hasPlaidFailed,
    isBusy: isOpen || isSubmitting || (isReady && stateID !== null),
    isReady,
    hasFailed: access === 'failed',
    linkedBank,
    open: () => open(),
    prepare,
  }
}
