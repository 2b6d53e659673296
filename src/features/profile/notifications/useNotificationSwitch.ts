import { useApolloClient } from '@apollo/client/react'
import { useContext, useRef, useState } from 'react'
import settingsQuery from '../../../../contract/documents/UserNotificationSettings.graphql'
import type { NotificationSetting } from '../../../../contract/records'
import { EventsContext, UserContext } from '../../../core/contexts/contexts'
import { applyUpdate } from '../../../core/graphql/cacheUpdates'
import { outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'

/**
 * Asks the host to turn one kind of alert on or off. The switch shows what the host has stored, not what the user has
 * pressed.
 */
export function useNotificationSwitch(notificationTypeID: number) {
  const client = useApolloClient()
  const events = useContext(EventsContext)
  const { id: userID } = useContext(UserContext)
  const [isSending, setSending] = useState(false)
  const isBusy = useRef(false)

  const ask = async (isActive: boolean) => {
    const outcome = await outcomeOf<{ readonly notificationUpdate?: NotificationSetting | null }>(
      request
        .post(`/server/user/${userID}/prefs/notification`)
        .timeout(5000)
        .send({ isActive, method: 'email', notificationTypeID }),
    )
    if (outcome.kind === 'done') {
      const { notificationUpdate } = outcome.value
      if (notificationUpdate) {
        applyUpdate(client.cache, 'NotificationUpdated', [notificationUpdate], userID)
      }
      return
    }
    // The host may have switched the alert, although its answer was lost.
    const variables = { userID }
    const found = await client
      .query({ query: settingsQuery, variables, fetchPolicy: 'network-only' })
      .then(({ data }) => data?.user?.notificationSettings)
      .catch(() => undefined)
    const isSwitched = found?.some(
      (setting) => setting.notificationTypeID === notificationTypeID && setting.isActive === isActive,
    )
    if (!isSwitched) events.next({ name: 'user.notification.update.error' })
  }

  const toggle = async (isActive: boolean) => {
    if (isBusy.current) return
    isBusy.current = true
    setSending(true)
    await ask(isActive)
    isBusy.current = false
    setSending(false)
  }
  return { isSending, toggle }
}
