import type { User } from '../../../../contract/records'
import type { UserPatch } from '../../../core/services/AppEvent'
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

/** Keeps the e-mail address and phone number that a user has now. */
export const rememberProfiles = (profiles: UserPatch['profiles']) => {
  const { email, phone } = profiles?.local ?? {}
  if (email?.value) void persistentStorage.set('presumed.handle.email', email.value)
  if (phone?.number) {
    void persistentStorage.set('presumed.handle.phone', phone.number)
    void persistentStorage.set('presumed.handle.phoneCountryCallingCode', phone.countryCallingCode ?? '')
  }
}

/** Keeps how someone signed in. It may be their former number or address, while the new one in the profile is mistyped. */
export const rememberHandle = ({ local }: User['profiles'], handle?: string) => {
  const typedEmail = handle?.includes('@') && { value: handle.trim().toLowerCase() }
  const [, countryCallingCode, number] = /^(\d+)-(.+)$/.exec(handle ?? '') ?? []
  void persistentStorage.set('presumed.handle.type', handle === undefined || typedEmail ? 'EMAIL' : 'PHONE')
  rememberProfiles({
    local: {
      email: typedEmail || local.email,
      phone: number ? { countryCallingCode, number } : local.phone,
    },
  })
}
