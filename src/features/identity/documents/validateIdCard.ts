import { idTypesIn } from '../../../../contract/idTypeOptions'
import { calendarDayOf } from '../../../locale/formats/calendarDay'
import { normalizeDateToNoonUtc } from '../../../locale/formats/normalizeDateToNoonUtc'
import { nonEmptyStringSchema } from '../../../ui/forms/fieldSchemas'
import { schemaValidator as j } from '../../../ui/forms/schemaValidator'
import type { IdCardInput } from './useIdCardUpload'
import { pictureSchema } from './validateDocumentImage'

export const validateIdCard = (input: IdCardInput, homeCountry: string) => {
  const type = idTypesIn(homeCountry).find(({ id }) => id === input.typeOfDocument)
  const today = calendarDayOf(new Date())
  const date = (name: 'documentExpirationDate' | 'documentIssueDate') => {
    const schema = j.date().empty('')
    return type?.optional?.includes(name) ? schema : schema.required()
  }
  const { error } = j.validate(
    // If the user has moved to another country meanwhile, the chosen type may not exist there.
    { ...input, typeOfDocument: type?.id ?? '' },
    j.object({
      typeOfDocument: j.number().empty('').required(),
      documentNumber: nonEmptyStringSchema.required(),
      documentExpirationDate: date('documentExpirationDate').min(today),
      documentIssueDate: date('documentIssueDate').max(today),
      documentCountryIssuer: j
        .string()
        .valid(...(type?.issuer ? [type.issuer] : []))
        .required(),
      frontImage: pictureSchema,
      backImage: pictureSchema,
    }),
  )
  if (error) return { error }
  return {
    error: null,
    value: {
      ...input,
      typeOfDocument: String(input.typeOfDocument),
      documentNumber: input.documentNumber.trim(),
      documentExpirationDate: normalizeDateToNoonUtc(input.documentExpirationDate) || null,
      documentIssueDate: normalizeDateToNoonUtc(input.documentIssueDate) || null,
    },
  }
}
