import type { User } from '../../../contract/records'
import { serverError } from '../../../contract/ValidatedError'
import { type Outcome, outcomeOf } from '../../core/services/outcomeOf'
import { request } from '../../core/services/request'
import type { ProfileRequest } from './validateProfile'

/** Turns a picture from a form (a `data:` URL) into a file. */
const fileOf = (dataAddress: string) => {
  const bytes = atob(dataAddress.slice(dataAddress.indexOf(',') + 1))
  return new Blob([Uint8Array.from(bytes, (byte) => byte.charCodeAt(0))], { type: 'image/jpeg' })
}

const addressParts = ['countryCode', 'line1', 'line2', 'locality', 'postcode', 'regionCode'] as const

/** Returns the user as the host has stored it. */
export const saveProfile = async (
  userID: number,
  profile: ProfileRequest,
  requestID: string,
): Promise<Outcome<User>> => {
  const { address, currencyCode, localesPreferred, photo, photoDelete, reportName, ...texts } = profile
  const call = request.post('/server/user/settings/profile').requestID(requestID)
  for (const part of addressParts) call.field(`address[${part}]`, address[part] ?? '')
  for (const locale of localesPreferred) call.field('localesPreferred', locale)
  for (const [name, text] of Object.entries(texts)) call.field(name, text)
  call
    .field('photoDelete', String(photoDelete))
    .field('currencyCode', currencyCode)
    .field('userId', String(userID))
  if (reportName) call.field('reportName', reportName)
  if (photo) call.attach('photo', fileOf(photo), 'photo.jpeg')

  const outcome = await outcomeOf<{ readonly user?: User }>(call)
  if (outcome.kind !== 'done') return outcome
  const { user } = outcome.value
  return user?.id ? { kind: 'done', value: user } : { kind: 'refused', error: serverError }
}

export const closeAccount = (credentials: { email: string; password: string }, requestID: string) =>
  outcomeOf(request.post('/server/user/closeAccount').requestID(requestID).send(credentials))
