const units = [
  ['day', 86_400_000],
  ['hour', 3_600_000],
  ['minute', 60_000],
] as const

/** Writes how long ago a moment was, such as "2 hours ago". */
export const formatAgo = (locale: string, moment: number, now = Date.now()) => {
  const [unit, length] = units.find((candidate) => now - moment >= candidate[1]) ?? ['second', 1000]
  return new Intl.RelativeTimeFormat(locale, { numeric: 'auto' }).format(
    Math.round((moment - now) / length),
    unit,
  )
}
