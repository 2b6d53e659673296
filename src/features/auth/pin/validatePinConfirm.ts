import { longestPin, shortestPin } from '../../../../contract/inputLimits'
import { schemaValidator as j } from '../../../ui/forms/schemaValidator'

export interface NewPin {
  readonly pin: string
  readonly confirmPin: string
}

const pinSchema = j.string().min(shortestPin).max(longestPin).required()
const pinConfirmSchema = j.object<NewPin>({ pin: pinSchema, confirmPin: j.any().valid(j.ref('pin')) })

export const validatePinConfirm = (values: NewPin) => j.validate<NewPin>(values, pinConfirmSchema)
