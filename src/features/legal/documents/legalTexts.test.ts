/*
 * Compiles the Markdown of the legal documents and compares the result with the counts in `forms`,
 * so that a part lost in an edit or a translation fails a test. A key of `forms` leads through
 * `compiled` to the blocks of a text, which `elementsOf` flattens for counting and searching.
 * Further tests look for unlisted files, repeated ids, dead links, French spacing and missing
 * column titles. A new document needs an entry in `forms`, and an edit that changes the number of
 * listed parts needs new counts.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { compileLegalText } from '../../../../scripts/legalTexts'
import { pageAt, redirectAt } from '../../../app/pages'
import type { LegalElement, LegalNode } from '../LegalText'

/**
 * The parts of each text. This shows if a paragraph, a section or a brand value is missing in one of the languages. "a"
 * is an anchor. A link that shows its own address uses a brand value twice.
 */
const forms: Readonly<Record<string, readonly [elements: string, brands: string]>> = {
  'en-US/cardholderAgreement': [
    '38 h1, 38 a, 215 p, 5 table, 42 tr, 103 th, 5 links',
    '2 APP_NAME, 3 APP_NAME_LONG, 2 PHONE_NUMBER, 16 PHONE_NUMBER_DEBIT, 1 SUPPORT_EMAIL, 5 SUPPORT_EMAIL_DEBIT, 6 WEBSITE_URL, 1 ADDRESS_LINE_1, 1 ADDRESS_LINE_2',
  ],
  'en-US/cardholderAgreement.orvel': ['1 h1, 1 ol, 4 ul, 44 li, 2 table, 32 tr, 2 sup, 7 links', ''],
  'en-US/cardholderAgreement?quarrin': [
    '37 h1, 37 a, 223 p, 5 table, 42 tr, 103 th, 6 links',
    '4 APP_NAME_LONG, 2 PHONE_NUMBER, 15 PHONE_NUMBER_DEBIT, 5 SUPPORT_EMAIL_DEBIT, 6 WEBSITE_URL, 1 ADDRESS_LINE_1, 1 ADDRESS_LINE_2',
  ],
  'en-US/cardholderAgreement?tarnel': [
    '37 h1, 37 a, 223 p, 5 table, 42 tr, 103 th, 6 links',
    '4 APP_NAME_LONG, 2 PHONE_NUMBER, 16 PHONE_NUMBER_DEBIT, 5 SUPPORT_EMAIL_DEBIT, 6 WEBSITE_URL, 1 ADDRESS_LINE_1, 1 ADDRESS_LINE_2',
  ],
  'en-US/eConsent': [
    '1 h1, 12 p, 3 ul, 14 li, 7 strong, 2 links',
    '6 APP_NAME, 2 APP_NAME_LONG, 3 FULL_ADDRESS, 4 SUPPORT_EMAIL',
  ],
  'en-US/eConsent.obrin': ['2 h1, 1 h2, 11 p', ''],
  'en-US/feesLimits': [
    '1 h1, 3 h2, 7 table, 59 tr, 5 a, 4 links',
    '10 APP_NAME, 1 APP_NAME_LONG, 2 EN_PHONE_NUMBER, 1 EN_PHONE_NUMBER_DEBIT, 2 WEBSITE_URL, 1 ADDRESS_LINE_1, 1 ADDRESS_LINE_2',
  ],
  'en-US/feesLimits.obrin': ['3 table, 27 tr', ''],
  'en-US/licenses': ['1 h1, 3 p, 1 a', '2 APP_NAME'],
  'en-US/licenses.obrin': ['2 p, 1 img', ''],
  'en-US/privacyPolicy': [
    '1 h1, 14 h2, 24 p, 3 ul, 19 li, 16 a, 4 links',
    '16 APP_NAME, 2 APP_NAME_LONG, 4 SUPPORT_EMAIL, 2 WEBSITE_URL',
  ],
  'en-US/privacyPolicy.obrin': ['15 h1, 45 p', ''],
  'en-US/userAgreement': [
    '1 h1, 7 h2, 82 h3, 130 p, 7 ul, 1 ol, 66 li, 6 strong, 2 sup, 93 a, 23 links',
    '2 ADDRESS_LINE_1, 2 ADDRESS_LINE_2, 26 APP_NAME, 8 APP_NAME_LONG, 9 PHONE_NUMBER, 12 SUPPORT_EMAIL, 2 WEBSITE_URL',
  ],
  'en-US/userAgreement.obrin': ['9 h1, 64 h2, 2 h3, 193 p, 15 ol, 16 li, 5 sup, 4 del', ''],
  'es-US/cardholderAgreement': [
    '258 p, 50 strong, 5 table, 42 tr, 103 th',
    '2 APP_NAME, 3 APP_NAME_LONG, 2 PHONE_NUMBER, 16 PHONE_NUMBER_DEBIT, 1 SUPPORT_EMAIL, 5 SUPPORT_EMAIL_DEBIT, 6 WEBSITE_URL, 1 FULL_ADDRESS',
  ],
  'es-US/cardholderAgreement?quarrin': [
    '265 p, 52 strong, 5 table, 42 tr, 103 th, 4 links',
    '2 APP_NAME, 3 APP_NAME_LONG, 2 PHONE_NUMBER, 16 PHONE_NUMBER_DEBIT, 5 SUPPORT_EMAIL_DEBIT, 6 WEBSITE_URL, 1 FULL_ADDRESS',
  ],
  'es-US/cardholderAgreement?tarnel': [
    '265 p, 52 strong, 5 table, 42 tr, 103 th, 4 links',
    '2 APP_NAME, 3 APP_NAME_LONG, 2 PHONE_NUMBER, 16 PHONE_NUMBER_DEBIT, 5 SUPPORT_EMAIL_DEBIT, 6 WEBSITE_URL, 1 FULL_ADDRESS',
  ],
  'es-US/eConsent': [
    '1 h1, 12 p, 3 ul, 14 li, 7 strong, 1 a, 2 links',
    '4 APP_NAME, 4 APP_NAME_LONG, 3 FULL_ADDRESS, 4 SUPPORT_EMAIL',
  ],
  'es-US/feesLimits': [
    '1 h1, 4 h2, 7 table, 58 tr, 5 a, 2 links',
    '14 APP_NAME, 1 APP_NAME_LONG, 2 PHONE_NUMBER, 1 PHONE_NUMBER_DEBIT, 1 SUPPORT_EMAIL_DEBIT, 1 WEBSITE_URL',
  ],
  'es-US/licenses': ['1 h1, 3 p, 1 a', '2 APP_NAME'],
  'es-US/privacyPolicy': ['36 p, 27 ol, 10 ul, 51 li, 4 table, 17 tr, 2 a, 1 links', ''],
  'es-US/userAgreement': [
    '1 h1, 5 h2, 94 h3, 122 p, 6 ul, 1 ol, 63 li, 92 strong, 1 sup, 101 a, 20 links',
    '26 APP_NAME, 7 APP_NAME_LONG, 2 FULL_ADDRESS, 3 PHONE_NUMBER, 11 SUPPORT_EMAIL, 3 WEBSITE_URL',
  ],
  'fr-US/eConsent': [
    '1 h1, 12 p, 3 ul, 14 li, 7 strong, 2 a, 1 links',
    '5 APP_NAME, 3 APP_NAME_LONG, 2 FULL_ADDRESS, 2 SUPPORT_EMAIL',
  ],
  'fr-US/feesLimits': [
    '1 h1, 3 h2, 7 table, 56 tr, 7 a, 4 links',
    '15 APP_NAME, 1 APP_NAME_LONG, 3 FR_PHONE_NUMBER, 2 FR_PHONE_NUMBER_DEBIT, 4 WEBSITE_URL, 2 FULL_ADDRESS',
  ],
  'fr-US/licenses': ['1 h1, 3 p, 1 a', '2 APP_NAME'],
  'fr-US/privacyPolicy': [
    '1 h1, 14 h2, 24 p, 3 ul, 20 li, 16 a, 5 links',
    '37 APP_NAME, 1 APP_NAME_LONG, 6 SUPPORT_EMAIL, 2 WEBSITE_URL',
  ],
  'fr-US/userAgreement': [
    '1 h1, 8 h2, 82 h3, 130 p, 7 ul, 1 ol, 66 li, 6 strong, 2 sup, 94 a, 23 links',
    '27 APP_NAME, 8 APP_NAME_LONG, 2 FULL_ADDRESS, 7 PHONE_NUMBER, 10 SUPPORT_EMAIL, 2 WEBSITE_URL',
  ],
  'es-MX/eConsent': ['26 p, 1 strong', ''],
  'es-MX/feesLimits': ['1 h1, 4 h2, 52 p, 4 table, 15 tr, 35 td, 16 strong, 4 a', ''],
  'es-MX/licenses': ['10 p, 2 strong', ''],
  'es-MX/userAgreement': ['9 h2, 2 h3, 82 p, 4 ol, 15 li, 1 table, 1 em, 3 a', ''],
  'es-MX/userAgreement?personal': [
    '9 h2, 2 h3, 83 p, 4 ol, 15 li, 1 table, 1 em, 3 a',
    '1 userCreateDate, 1 userNameFull, 1 userPrimaryAccountNumber',
  ],
  'es-MX/userEnrollmentContract': [
    '7 h2, 19 h3, 137 p, 2 table, 9 tr, 17 td, 11 ol, 17 li, 24 strong, 56 a',
    '',
  ],
}

const folder = import.meta.dirname

/** "en-US/cardholderAgreement?tarnel" is a variant. */
const compiled = (name: string) => {
  // The example above gives the file "en-US/cardholderAgreement.md" and the variant "tarnel".
  // Without a question mark the variant is "default". A name with a dot, such as
  // "en-US/eConsent.obrin", is no variant but a file of its own.
  const [path = '', variant = 'default'] = name.split('?')
  const file = join(folder, `${path}.md`)
  // The first five characters of the path are the locale, so the folders must have names like
  // "en-US".
  return compileLegalText({ file, variant, locale: path.slice(0, 5), text: readFileSync(file, 'utf8') })
}

/**
 * Puts each element before its children, in the order of the document, and drops the strings. A
 * paragraph with a text and a link becomes the paragraph and the link.
 */
const elementsOf = (nodes: readonly LegalNode[]): readonly LegalElement[] =>
  nodes.flatMap((node) => (typeof node === 'string' ? [] : [node, ...elementsOf(node.children ?? [])]))

const countsOf = (keys: readonly string[]) => {
  const counts: Record<string, number> = {}
  // A key without a count starts at 0, so p, a, p gives { p: 2, a: 1 }.
  for (const key of keys) counts[key] = (counts[key] ?? 0) + 1
  return counts
}

/** Reads the counts in "2 APP_NAME, 1 WEBSITE_URL". */
const countsIn = (text: string) =>
  Object.fromEntries([...text.matchAll(/(\d+) (\w+)/g)].map(([, count, key]) => [key, Number(count)]))

test.each(Object.entries(forms))('%s has all its parts', (name, [elementCounts, brandCounts]) => {
  const { blocks } = compiled(name)
  const elements = elementsOf(blocks)
  // Labels only repeat titles, so their brand values don't count.
  const shown = JSON.stringify(blocks, (key, value) => (key === 'label' ? undefined : value))
  // Splits the "a" elements by whether they have an href. "16 a, 4 links" therefore means 20
  // elements with this tag.
  const tags = elements.map(({ href, tag }) => (href === undefined ? tag : 'links'))
  // The JSON contains the addresses of links too, so brand values in an href count. The pattern
  // ends at the first character that can't be in a name, so "{{APP_NAME upper}}" counts as
  // APP_NAME.
  const brands = [...shown.matchAll(/\{\{(\w+)/g)].map(([, key = '']) => key)
  // toMatchObject ignores tags that the form doesn't list, so a form can leave out parts such as
  // "thead" or "br".
  expect(countsOf(tags)).toMatchObject(countsIn(elementCounts))
  // toEqual is stricter: a brand value that the form doesn't list fails as well.
  expect(countsOf(brands)).toEqual(countsIn(brandCounts))
})

/**
 * The paths are relative to the folder, such as "en-US/eConsent.md". Without the ending they match
 * the keys of `forms`.
 */
const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) =>
  file.endsWith('.md'),
)

test('every text is listed above, its ids are unique and its links inside the client work', () => {
  const texts = Object.keys(forms)
  // The key without a variant must be there. An entry for a variant alone doesn't list its file.
  expect(files.filter((file) => !texts.includes(file.slice(0, -3)))).toEqual([])
  const lost = texts.flatMap((name) => {
    const elements = elementsOf(compiled(name).blocks)
    const ids = elements.map(({ id }) => id).filter((id) => id !== undefined)
    // A path must lead to a page with a route or to a redirect, and a "#" link needs its id in the
    // same text. Other addresses, such as websites, aren't checked, and elements without an href
    // pass.
    const leadsNowhere = ({ href = '' }: LegalElement) =>
      (href.startsWith('/') && !pageAt(href).entry.route && !redirectAt(href)) ||
      (href.startsWith('#') && !ids.includes(href.slice(1)))
    // An id is reported at each place after its first. With the ids x, y, x, the last has index 2
    // but indexOf finds 0.
    return [
      ...elements.filter(leadsNowhere).map(({ href }) => `${name} links to ${href}`),
      ...ids
        .filter((id, index) => ids.indexOf(id) !== index)
        .map((id) => `${name} has two places named ${id}`),
    ]
  })
  // The problems of all texts are collected first, so one run reports them together.
  expect(lost).toEqual([])
})

test('French punctuation marks have no-break spaces', () => {
  // File names have no variant, so this compiles the default one of each French text.
  const french = files.filter((file) => file.startsWith('fr')).map((file) => compiled(file.slice(0, -3)))
  // At a plain space the line could break and separate the mark from its word. The second half of
  // the pattern covers the space after an opening quotation mark.
  expect(JSON.stringify(french)).not.toMatch(/ [?!;:%»]|« /)
})

test('each table of the Mexican fees has a title for each column', () => {
  const tables = elementsOf(compiled('es-MX/feesLimits').blocks).filter(({ tag }) => tag === 'table')
  // Looks at the role and not at the tag, because a cell can be a title without being a "th".
  const titlesOf = (table: LegalElement) => elementsOf([table]).filter(({ role }) => role === 'columnheader')
  // The numbers follow the order of the tables in the text, so moving or adding a table changes
  // this list.
  expect(tables.map((table) => titlesOf(table).length)).toEqual([2, 3, 2, 3])
})
