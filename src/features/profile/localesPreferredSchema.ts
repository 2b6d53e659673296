import { schemaValidator } from '../../ui/forms/schemaValidator'

/** The locales that the user prefers. An entry may have a rank, as in "es-MX; q=1". */
export const localesPreferredSchema = schemaValidator
  .array()
  .items(schemaValidator.string().pattern(/^[a-z]{2}/))
  .single()
  .unique()
  .max(50)
