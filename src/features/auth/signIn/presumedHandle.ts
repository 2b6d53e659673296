import type { User } from '../../../../contract/records'
import type { UserPatch } from '../../../core/services/AppEvent'
import { importWithRetry } from '../../../core/services/importWithRetry'
import { persistentStorage } from '../../../core/services/persistentStorage'
import type { InputType } from '../../../ui/forms/HandleTextField'

/** How the user of this device last signed in. */
export interface PresumedHandle {
  readonly type: InputType
  readonly email: string
  readonly phone: string
  readonly phoneCountryCallingCode: string
}

export const readPresumedHandle = async (): Promise<PresumedHandle> => {
  const read = async (name: keyof PresumedHandle) => {
    const value = await persistentStorage.get(`presumed.handle.${name}`)
    return String(value ?? '')
  }
  const [type, email, phone, phoneCountryCallingCode] = await Promise.all([
    read('type'),
    read('email'),
    read('phone'),
    read('phoneCountryCallingCode'),
  ])
  return {
    type: type === 'PHONE' ? 'PHONE' : 'EMAIL',
    email,
    phone,
    phoneCountryCallingCode,
  }
}

/** Stores the user's current e-mail address and phone number. */
export const rememberProfiles = (profiles: UserPatch['profiles']) => {
  const { email, phone } = profiles?.local ?? {}
  if (email?.value) void persistentStorage.set('presumed.handle.email', email.value)
  if (phone?.number) {
    void persistentStorage.set('presumed.handle.phone', phone.number)
    void persistentStorage.set('presumed.handle.phoneCountryCallingCode', phone.countryCallingCode ?? '')
  }
}

/**
 * Reads the mobile number that the user has typed to sign in, such as "52-818 555 0112". The number itself may name
 * another country.
 */
const readTypedPhone = async (handle = '') => {
  const [, countryCallingCode, number] = /^(\d+)-(.+)$/.exec(handle) ?? []
  if (!countryCallingCode || !number) return null
  const { readPhoneNumber } = await importWithRetry(() => import('../../../../contract/phoneNumbers'))
  const found = readPhoneNumber(number, countryCallingCode)
  return found && found.callingCode !== countryCallingCode
    ? { countryCallingCode: found.callingCode, number: found.nationalNumber }
    : { countryCallingCode, number }
}

/**
 * Stores how the user has signed in. This may have been with an earlier number or address, while the new one in the
 * profile is mistyped.
 */
export const rememberHandle = async ({ local }: User['profiles'], handle?: string) => {
  const typedEmail = handle?.includes('@') && { value: handle.trim().toLowerCase() }
  void persistentStorage.set('presumed.handle.type', handle === undefined || typedEmail ? 'EMAIL' : 'PHONE')
  const phone = (await readTypedPhone(handle)) ?? local.phone
  rememberProfiles({ local: { email: typedEmail || local.email, phone } })
}

let typedCallingCode = ''

/** Called when the user leaves the sign-in page. `callingCode` is empty if the form had an e-mail address. */
export const keepTypedCallingCode = (callingCode: string) => {
  typedCallingCode = callingCode
}

/** The calling code of the user's own number, as far as this device knows it. */
export const readOwnCallingCode = async () =>
  typedCallingCode || (await readPresumedHandle()).phoneCountryCallingCode
