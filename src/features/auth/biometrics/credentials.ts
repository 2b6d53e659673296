import type { ApolloClient } from '@apollo/client'
import checkAuthenticationMutation from '../../../../contract/documents/CheckAuthentication.graphql'
import type { User } from '../../../../contract/records'
import { outcomeOfMutation } from '../../../core/graphql/outcomeOfMutation'
import { outcomeOf } from '../../../core/services/outcomeOf'
import { persistentStorage } from '../../../core/services/persistentStorage'
import { request } from '../../../core/services/request'
import { shell } from '../../../core/services/shell'

/** What an iPhone keeps to sign its user in; only finger or face opens it. */
export interface StoredCredentials {
  /** An e-mail address, or a phone number with its calling code. */
  readonly handle: string
  readonly password: string
}

const entryOf = (appName: string) => `${appName}_Credentials`

export const storeCredentials = async (appName: string, credentials: StoredCredentials) =>
  shell?.biometrics.credentials.set(entryOf(appName), credentials)

/**
 * Once an iPhone has learned or lost a face, only the password proves who is there. The user who had switched biometric
 * sign-in on gets it back by signing in with the password.
 */
export const renewCredentials = async (
  appName: string,
  user: User,
  { handle, password }: StoredCredentials,
) => {
  if (!(await shell?.biometrics.hasChanged())) return
  const activeUser = Number(await persistentStorage.get('biometric.active.user', true))
  if (activeUser !== user.id) return
  const wholeHandle = handle.includes('@') ? handle : user.profiles.local.phone.value
  await storeCredentials(appName, { handle: wholeHandle, password })
}

export const removeCredentials = async (appName: string) =>
  shell?.biometrics.credentials.remove(entryOf(appName)).catch(() => {})

/** Null when there are none or the user dismissed the prompt. */
export const readCredentials = async (appName: string, message: string) => {
  const stored = await shell?.biometrics.credentials.get(entryOf(appName), message).catch(() => null)
  return (stored ?? null) as StoredCredentials | null
}

/** Tells whose credentials these are, without a new session. */
export const userIdOf = (appId: number, credentials: StoredCredentials) =>
  outcomeOf<{ readonly userID?: number }>(
    request
      .post('/server/user/get/id')
      .send({ input: { ...credentials, appId, isPhoneShell: shell !== undefined } }),
  )

/** The user of a session that outlived the last visit. */
export const checkAuthentication = (client: ApolloClient) =>
  outcomeOfMutation(client, { mutation: checkAuthenticationMutation, fetchPolicy: 'no-cache' })
