import { oneKeyError } from '../../../../contract/ValidatedError'
import { validatePhoneNumber } from '../../../ui/forms/phoneNumbers'
import type { Checked } from '../../../ui/forms/schemaValidator'
import { validatePassword } from '../../auth/security/validatePassword'

interface TypedNumber {
  readonly newPhoneCountryCallingCode: string
  readonly newPhoneNumber: string
  readonly password: string
}

interface PhoneChange extends TypedNumber {
  /** The calling code and the number, digits only. */
  readonly newPhone: string
  readonly newPhoneCountryCode: string
}

/** Returns the number in the form in which the host stores it, however it was typed. */
export const validateChangePhone = (typed: TypedNumber, oldPhone: string): Checked<PhoneChange> => {
  const { error, value } = validatePhoneNumber(
    { callingCode: typed.newPhoneCountryCallingCode, number: typed.newPhoneNumber },
    'newPhone',
  )
  if (error) return { error }
  const { callingCode, countryCode, nationalNumber, phone } = value
  if (phone === oldPhone) return { error: oneKeyError('newPhone') }
  const proof = validatePassword(typed)
  if (proof.error) return proof
  return {
    error: null,
    value: {
      newPhone: phone,
      newPhoneCountryCallingCode: callingCode,
      newPhoneCountryCode: countryCode,
      newPhoneNumber: nationalNumber,
      ...proof.value,
    },
  }
}
