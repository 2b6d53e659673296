/** An identity number as it is shown while nobody edits it: "XXX-XX-6789", elsewhere half of it hidden. */
export const maskIdentityNumber = (number: string, countryCode: string) => {
  if (countryCode === 'US') return 'XXX-XX-'.slice(0, usPrefixLengths[number.length] ?? 7) + number.slice(5)
  const hidden = Math.floor(number.length / 2)
  return 'X'.repeat(hidden) + number.slice(hidden)
}

/** The dash follows once the digits before it are complete. */
const usPrefixLengths = [0, 1, 2, 4, 5]
