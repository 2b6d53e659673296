const pinned = ['United States', 'Mexico', 'US Dollars', 'Mexican Pesos']

const rankOf = (name: string) => {
  const place = pinned.indexOf(name)
  return place < 0 ? pinned.length : place
}

/** Sorts names of countries and currencies. Those that most users want come first. */
export const countryStringCompare = (a: string, b: string, locale?: string) =>
  rankOf(a) - rankOf(b) || a.localeCompare(b, locale)
