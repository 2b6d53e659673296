/** What identifies a user or lets the reader act as that user, in texts and URLs. */
const patterns: readonly (readonly [RegExp, string])[] = [
  [/(\/token\/)[^?#\s]+/g, '$1...'],
  // The user's chat partner.
  [/(\/chat\/channel\/[^/?#\s]+\/)[^?#\s]+/g, '$1...'],
  // Error reports name a pressed element by its label, which may be a person's name.
  [/(\[(?:alt|aria-label|title)=)".*?"\]/g, '$1...]'],
  [/([?&](?:_csrf|access_token|token|vendorAccountNumber|vendorName|lat|lng)=)[^&#\s]+/g, '$1...'],
  [/(?:[\w.+-]|%2B)+(?:@|%40)[\w-]+(?:\.[\w-]+)+/g, '...'],
  // Seven digits or more, however they are grouped; in addresses, "+", "(" and the space are encoded.
  [/(?:\b|%2B|%28)\d(?:(?:[\s().-]|%2[089])*\d){6,}\b/g, '...'],
]

const secretName = /token|password|phone|email|csrf|^handle$/i

/** Returns a copy without e-mail addresses, phone numbers and tokens. Works for plain JSON values only. */
export const redacted = <Value>(value: Value): Value => {
  if (typeof value === 'string') {
    return patterns.reduce((text: string, [pattern, shown]) => text.replace(pattern, shown), value) as Value
  }
  if (Array.isArray(value)) return value.map(redacted) as Value
  if (typeof value !== 'object' || value === null) return value
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name, secretName.test(name) ? '...' : redacted(field)]),
  ) as Value
}
