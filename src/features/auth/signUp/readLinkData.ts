import { USER_TYPE } from '../../../../contract/enumerations'
import type { HandlesOfSignUp } from './signUpCalls'

export interface SignUpLinkData extends HandlesOfSignUp {
  readonly appId: number
}

const parsed = (text: string): unknown => {
  try {
    return JSON.parse(text)
  } catch {
    return null
  }
}

const decoded = (text: string) => {
  try {
    return decodeURIComponent(text)
  } catch {
    return ''
  }
}

const textNames = [
  'countryCode',
  'currencyCode',
  'email',
  'phoneCountryCallingCode',
  'phoneNumber',
] as const satisfies readonly (keyof SignUpLinkData)[]

/** Reads the data of a sign-up from the link in its e-mail. Null if the link is damaged. */
export const readLinkData = (text = ''): SignUpLinkData | null => {
  // Some mail programs encode a link that is encoded already.
  const data = (parsed(text) ?? parsed(decoded(text))) as Partial<
    Record<keyof SignUpLinkData, unknown>
  > | null
  if (typeof data !== 'object' || data === null) return null
  const texts = textNames.map((name) => [name, data[name]] as const)
  const type = Object.values(USER_TYPE).find((known) => known === Number(data.type))
  const appId = Number(data.appId)
  const isComplete = texts.every(([, value]) => typeof value === 'string')
  if (!type || !Number.isSafeInteger(appId) || !isComplete) return null
  if (!/^[A-Z]{2}$/.test(String(data.countryCode))) return null
  return { ...(Object.fromEntries(texts) as Record<(typeof textNames)[number], string>), appId, type }
}
