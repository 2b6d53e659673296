import { useContext, useEffect, useState } from 'react'
import { ConfigContext } from '../../core/contexts/contexts'
import { browserStorage } from '../../core/services/browserStorage'
import { remoteLog } from '../../core/services/remoteLog'
import { isAndroid, shell } from '../../core/services/shell'
import { PushDialog } from './PushDialog'
import { uploadPushCredentials } from './uploadPushCredentials'

/**
 * Registers the phone for one user's notifications. Android users are asked first; an iPhone asks by itself. Mount it
 * only while that user is signed in.
 */
export function PushNotifications({ userID }: { readonly userID: number }) {
  const { location, metadata, oneSignal } = useContext(ConfigContext)
  const { appId, themes } = metadata
  const key = `push.${userID}` as const
  const [choice, setChoice] = useState(() => (isAndroid ? browserStorage.get(key) : 'true'))
  const [isKeptOut, setKeptOut] = useState(false)

  const { main, light: iconColor = main } = themes.light.palette.primary
  useEffect(() => {
    if (!shell || choice !== 'true') return
    const { app, push } = shell
    let upload = new AbortController()

    const register = async () => {
      const { signal } = upload
      const credentials = await push
        .register({ appId: oneSignal.appId, iconColor })
        .catch((error: unknown) => {
          remoteLog.queue('info', { type: 'push.error', appId, message: String(error) })
          return undefined
        })
      // After an error we don't know what the phone's settings allow.
      if (signal.aborted || credentials === undefined) return
      setKeptOut(!credentials)
      if (credentials) await uploadPushCredentials(location.url, credentials, signal)
    }
    void register()
    // The user may have changed the phone's settings.
    const stopResume = app.onResume(() => {
      upload.abort()
      upload = new AbortController()
      void register()
    })
    const stopNotifications = push.onNotification(({ count }) =>
      remoteLog.queue('info', { type: 'push.notification', appId, count }),
    )
    return () => {
      upload.abort()
      stopResume()
      stopNotifications()
    }
  }, [appId, choice, iconColor, location.url, oneSignal.appId])

  const answer = (wantsPush: boolean) => {
    browserStorage.set(key, String(wantsPush))
    setChoice(String(wantsPush))
    setKeptOut(false)
  }
  if (!isAndroid) return null
  return (
    <>
      <PushDialog
        open={choice === null}
        titleId="Enable_Push_Notifications_Title"
        textId="Enable_Push_Notifications_Content"
        confirmId="global.Enable"
        onConfirm={() => answer(true)}
        onDisable={() => answer(false)}
      />
      <PushDialog
        open={isKeptOut}
        titleId="Enable_Push_Notifications"
        textId="Enable_Push_Notifications_Message"
        confirmId="global.Settings"
        onConfirm={() => shell?.app.openSettings()}
        onDisable={() => answer(false)}
      />
    </>
  )
}
