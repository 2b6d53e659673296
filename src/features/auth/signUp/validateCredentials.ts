/*
 * Checks the contact details of the first step. The phone number has its own check, and its errors
 * are joined with those of the schema.
 */
import { emailSchema } from '../../../ui/forms/fieldSchemas'
import { validatePhoneNumber } from '../../../ui/forms/phoneNumbers'
import { type Checked, schemaValidator as j } from '../../../ui/forms/schemaValidator'
import { joinErrors } from '../../../ui/forms/validationErrors'
import { type HandlesOfSignUp, handlesOf } from './signUpCalls'

/**
 * `unknown` lets the phone fields and the type through, which this schema does not list.
 */
const schema = j
  .object<HandlesOfSignUp>({
    countryCode: j.string().required(),
    currencyCode: j.string().required(),
    email: emailSchema.required(),
  })
  .unknown()

export const validateCredentials = (handles: HandlesOfSignUp): Checked<HandlesOfSignUp> => {
  const checked = j.validate(handlesOf(handles), schema)
  const phone = validatePhoneNumber({
    callingCode: handles.phoneCountryCallingCode,
    number: handles.phoneNumber,
  })
  // A wrong address and a wrong number are reported together, so the user can correct both at
  // once.
  return phone.error ? { error: joinErrors(checked.error, phone.error) ?? phone.error } : checked
}
