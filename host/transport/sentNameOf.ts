import { userNameRules } from '../../contract/inputLimits.ts'
import type { Fields } from './Fields.ts'
import { refuseAs } from './Refusal.ts'

/** Reads the user's first, middle and last name. Stored names are accepted even if today's rules forbid them. */
export const sentNameOf = (fields: Fields, stored: readonly string[] = []) =>
  ['name1', 'name2', 'name3'].map((key) => {
    const text = fields.optionalText(key)
    if (text === '' && key !== 'name2') refuseAs([key], { type: 'any.required' })
    for (const [name, pattern] of Object.entries(userNameRules)) {
      if (!stored.includes(text) && !pattern.test(text)) {
        refuseAs([key], { type: 'string.pattern.name', context: { name } })
      }
    }
    return text
  })
