import { LOCALES_SUPPORTED } from '../../../contract/localesSupported.ts'

interface Negotiation {
  readonly localesSupported?: readonly string[]
  /** Tags in order of preference, or a text such as "es-MX; q=1,en; q=0.98". */
  readonly localesPreferred?: string | readonly string[]
}

/** The supported locale that the user prefers most, or "en". */
export function negotiateLocale({
  localesSupported = LOCALES_SUPPORTED,
  localesPreferred = [],
}: Negotiation): string {
  const entries = typeof localesPreferred === 'string' ? localesPreferred.split(',') : localesPreferred
  const tags = entries
    .map((entry) => ({
      tag: normalTag(entry.split(';')[0] ?? ''),
      weight: Number(/;\s*q=([\d.]+)/.exec(entry)?.[1] ?? 1),
    }))
    .sort((a, b) => b.weight - a.weight)
    .map(({ tag }) => tag)

  const find = (tag: string) => localesSupported.find((supported) => normalTag(supported) === tag)
  for (const tag of tags) {
    // A region without texts of its own, such as "es-419", gets the texts of its language.
    const match = find(tag) ?? find(tag.split('-')[0] ?? '')
    if (match) return match
  }
  return 'en'
}

/** Browsers call Tagalog "fil". */
const normalTag = (tag: string) =>
  tag
    .trim()
    .toLowerCase()
    .replaceAll('_', '-')
    .replace(/^fil\b/, 'tl')
