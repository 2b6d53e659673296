import { oneKeyError } from '../../../../contract/ValidatedError'
import type { Checked } from '../../../ui/forms/schemaValidator'

interface Proof {
  readonly password: string
}

/** Only checks that there is a password. The host checks whether it is right. */
export const validatePassword = ({ password }: Proof): Checked<Proof> =>
  password ? { error: null, value: { password } } : { error: oneKeyError('password', 'any.required') }
