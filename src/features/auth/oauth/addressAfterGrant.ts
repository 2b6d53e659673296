import type { ValidatedError } from '../../../../contract/ValidatedError'

/** How long the token is valid. The page shows this time in minutes. */
export const secondsGranted = 900

export interface Grant {
  readonly access_token: string | null
  readonly error: ValidatedError | null
  readonly redirect_uri: string | null
  readonly scope: string | null
  readonly state: string | null
}

const scriptSchemes = ['javascript:', 'data:', 'vbscript:', 'blob:']

const encoded = (text: string) =>
  encodeURIComponent(text).replace(
    /[!'()*]/g,
    (character) => `%${character.charCodeAt(0).toString(16).toUpperCase()}`,
  )

const schemeOf = (address: string) => {
  try {
    return new URL(address).protocol
  } catch {
    return null
  }
}

/**
 * The address in the other application to which the user returns, with the result. Null if this address would run a
 * script.
 */
export const addressAfterGrant = ({ access_token, error, redirect_uri, scope, state }: Grant) => {
  if (!redirect_uri) return null
  const scheme = schemeOf(redirect_uri)
  if (!scheme || scriptSchemes.includes(scheme)) return null
  const parameters = Object.entries({
    access_token,
    errors: error && JSON.stringify(error),
    expires_in: String(secondsGranted),
    scope,
    state,
    token_type: 'Bearer',
  }).flatMap(([name, value]) => (value ? [`${name}=${encoded(value)}`] : []))
  return `${redirect_uri}${redirect_uri.includes('?') ? '&' : '?'}${parameters.join('&')}`
}
