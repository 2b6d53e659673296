import { oneKeyError } from '../../../../contract/ValidatedError'
import type { Checked } from '../../../ui/forms/schemaValidator'

interface Proof {
  readonly password: string
}

/** Whether there is one; whether it is right is for the host to say. */
export const validatePassword = ({ password }: Proof): Checked<Proof> =>
  password ? { error: null, value: { password } } : { error: oneKeyError('password', 'any.required') }
