import { useEffect, useEffectEvent } from 'react'
import type { User } from '../../../contract/records'
import { applyUpdate } from '../../core/graphql/cacheUpdates'
import { importWithRetry } from '../../core/services/importWithRetry'
import { shell } from '../../core/services/shell'
import { readUserBiometric } from '../../features/auth/biometrics/userBiometric'
import type { AppController } from '../startup/AppController'

/** Services that run only while a user is signed in: live events and periodic checks. */
export function useSignedInServices(controller: AppController, user: User | null | undefined) {
  const { events$: events, graphqlClient: client } = controller
  const userID = user?.id ?? 0
  const readActiveAccount = useEffectEvent(() => user?.activeAccount)

  useEffect(() => {
    if (userID === 0) return
    const stops: (() => void)[] = []
    let isOver = false
    const keep = (stop: () => void) => (isOver ? stop() : stops.push(stop))

    importWithRetry(() => import('../../core/graphql/subscribeToServer')).then(({ subscribeToServer }) =>
      keep(subscribeToServer({ client, events, userID })),
    )
    importWithRetry(() => import('./startScanners')).then(({ startScanners }) =>
      keep(
        startScanners({
          events,
          userID,
          readActiveAccount: () => readActiveAccount(),
          onPartnerAnswer: (answer) =>
            applyUpdate(client.cache, 'TransactionBalancesUpdated', answer, userID),
        }),
      ),
    )
    // Only the phone knows whether the user can sign in with its sensor.
    if (shell) {
      readUserBiometric(userID).then((biometric) => {
        if (!isOver) applyUpdate(client.cache, 'DefaultSubscription', { auth: { biometric } }, userID)
      })
    }
    return () => {
      isOver = true
      for (const stop of stops) stop()
    }
  }, [client, events, userID])
}
