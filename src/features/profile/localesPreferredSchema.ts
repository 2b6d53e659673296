import { schemaValidator } from '../../ui/forms/schemaValidator'

/** The locales that someone prefers; an entry may carry a rank, as in "es-MX; q=1". */
export const localesPreferredSchema = schemaValidator
  .array()
  .items(schemaValidator.string().pattern(/^[a-z]{2}/))
  .single()
  .unique()
  .max(50)
