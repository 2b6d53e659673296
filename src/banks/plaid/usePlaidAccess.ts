import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useContext, useEffect, useEffectEvent, useState } from 'react'
import initMutation from '../../../contract/documents/BankLinkPlaidInit.graphql'
import { outcomeOfMutation } from '../../app/graphql/outcomeOfMutation'
import { persistentStorage } from '../../app/services/persistentStorage'
import { VisitContext } from '../../ui/pages/VisitContext'
import { loadPlaid, type Plaid } from './loadPlaid'

/** What Plaid's dialog needs to open. */
interface Access {
  readonly plaid: Plaid
  readonly token: string
}

/** The token outlives a visit: whoever comes back from the bank goes on with the same one. */
const linkToken = async (client: ApolloClient) => {
  const stored = await persistentStorage.get('plaid.linktoken')
  if (stored && stored !== 'null') return String(stored)
  const outcome = await outcomeOfMutation(client, { mutation: initMutation })
  if (outcome.kind !== 'done' || !outcome.value.token) throw new Error('There is no token for Plaid.')
  return outcome.value.token
}

/** Fetches script and token when the screen shows; `prepare` does so again, after a token that was used up. */
export function usePlaidAccess(script: string) {
  const client = useApolloClient()
  const visit = useContext(VisitContext)
  const [access, setAccess] = useState<Access | 'loading' | 'failed'>('loading')

  const prepare = async () => {
    setAccess('loading')
    const next = await Promise.all([loadPlaid(script), linkToken(client)]).then(
      ([plaid, token]) => ({ plaid, token }),
      () => 'failed' as const,
    )
    if (visit.isLeft) return
    if (next !== 'failed') void persistentStorage.set('plaid.linktoken', next.token)
    setAccess(next)
  }

  const start = useEffectEvent(prepare)
  useEffect(() => void start(), [])
  return { access, prepare }
}
