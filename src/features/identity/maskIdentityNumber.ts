/**
 * An identity number as it is shown while the user isn't editing it. A US number becomes "XXX-XX-6789". In other
 * countries the first half is hidden.
 */
export const maskIdentityNumber = (number: string, countryCode: string) => {
  if (countryCode === 'US') return 'XXX-XX-'.slice(0, usPrefixLengths[number.length] ?? 7) + number.slice(5)
  const hidden = Math.floor(number.length / 2)
  return 'X'.repeat(hidden) + number.slice(hidden)
}

/** How much of "XXX-XX-" is shown, by the number of digits. A dash follows once the digits before it are complete. */
const usPrefixLengths = [0, 1, 2, 4, 5]
