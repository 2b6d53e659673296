import type { FieldProps, Form } from '../../../ui/forms/useForm'
import type { SignUpRecord } from '../../auth/signUp/SignUpRecord'
import type { KycAnswers } from './KycAnswers'

/** The questions are part of the sign-up. */
export type KycForm = Form<SignUpRecord>

/** Connects a question to the form. The host names its errors "kyc.gender" and so on. */
export const kycField = <Name extends keyof KycAnswers & string>(
  form: KycForm,
  name: Name,
  errorKey: string = name,
): FieldProps<SignUpRecord[Name]> => form.field(name, { errorKeys: [`kyc.${errorKey}`] })
