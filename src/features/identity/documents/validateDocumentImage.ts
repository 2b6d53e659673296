import { unescapedStringSchema } from '../../../ui/forms/fieldSchemas'
import { schemaValidator as j } from '../../../ui/forms/schemaValidator'

/** A picture as a `data:` URL. It has millions of characters, so it isn't searched for markup. */
export const pictureSchema = unescapedStringSchema.required()

export const validateDocumentImage = (values: { readonly image: string }) =>
  j.validate<{ image: string }>(values, j.object({ image: pictureSchema }))
