import { userNameRules } from '../../contract/inputLimits.ts'
import type { Fields } from './Fields.ts'
import { refuseAs } from './Refusal.ts'

/** First, middle and last name of the user. What is stored may stay, whatever today's rules say of it. */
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
