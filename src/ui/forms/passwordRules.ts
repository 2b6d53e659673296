import { newPassword } from '../../../contract/inputLimits'
import { unescapedStringSchema } from './fieldSchemas'
import { schemaValidator } from './schemaValidator'

/** The rules for all new passwords. `passwordWarningsOf` also checks how strong they are. */
export const passwordSchema = unescapedStringSchema
  .pattern(newPassword.requiredCharacters, 'requiredCharacters')
  .pattern(newPassword.characterWhitelist, 'characterWhitelist')
  .min(newPassword.shortest)
  .max(newPassword.longest)

const refusedWarnings = [
  'repeatsSingle',
  'repeatsMultiple',
  'sequences',
  'spatialRow',
  'top10',
  'top100',
  'common',
] as const

/** For the key `passwordWarnings`. All other warnings are allowed. */
export const passwordWarningSchema = schemaValidator
  .object(Object.fromEntries(refusedWarnings.map((key) => [key, schemaValidator.boolean().invalid(true)])))
  .unknown()
