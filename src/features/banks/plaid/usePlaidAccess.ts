import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useContext, useEffect, useEffectEvent, useState } from 'react'
import initMutation from '../../../../contract/documents/BankLinkPlaidInit.graphql'
import { UserContext } from '../../../core/contexts/contexts'
import { outcomeOfMutation } from '../../../core/graphql/outcomeOfMutation'
import { persistentStorage } from '../../../core/services/persistentStorage'
import { VisitContext } from '../../../ui/pages/VisitContext'
import { loadPlaid, type Plaid } from './loadPlaid'

/** What Plaid's dialog needs to open. */
interface Access {
  readonly plaid: Plaid
  readonly token: string
  /** The token is from an earlier visit, which may have ended at the bank's own sign-in. */
  readonly isKept: boolean
}

/** In ms. Plaid accepts a token for this long. */
const tokenLife = 30 * 60_000

/**
 * The token is stored, so that a user who returns from the bank continues with the same token. Other users get a new
 * one.
 */
const linkToken = async (client: ApolloClient, userID: number) => {
  const [owner, kept, since] = String(await persistentStorage.get('plaid.linktoken')).split(' ')
  if (kept && owner === String(userID) && Date.now() - Number(since) < tokenLife) {
    return { token: kept, isKept: true }
  }
  const outcome = await outcomeOfMutation(client, { mutation: initMutation })
  if (outcome.kind !== 'done' || !outcome.value.token) throw new Error('There is no token for Plaid.')
  return { token: outcome.value.token, isKept: false }
}

/**
 * Loads the script and the token when the page opens. `prepare` loads them again, for example after a token was used
 * up.
 */
export function usePlaidAccess(script: string) {
  const client = useApolloClient()
  const { id: userID } = useContext(UserContext)
  const visit = useContext(VisitContext)
  const [access, setAccess] = useState<Access | 'loading' | 'failed'>('loading')

  const prepare = async () => {
    setAccess('loading')
    const next = await Promise.all([loadPlaid(script), linkToken(client, userID)]).then(
      ([plaid, token]) => ({ plaid, ...token }),
      () => 'failed' as const,
    )
    if (visit.isLeft) return
    if (next !== 'failed' && !next.isKept) {
      void persistentStorage.set('plaid.linktoken', `${userID} ${next.token} ${Date.now()}`)
    }
    setAccess(next)
  }

  const start = useEffectEvent(prepare)
  useEffect(() => void start(), [])
  return { access, prepare }
}
