/*
 * Compiles the legal texts in this folder and compares them with a table of expected counts. A key
 * of the table names a Markdown file and, after a question mark, a variant; compiled() turns it
 * into blocks, and elementsOf() flattens these so that tags, links and ids can be counted. Further
 * tests use the same table and the list of files on disk to find texts without an entry, links
 * without a target and repeated ids. The last one looks at spaces around French punctuation.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { compileLegalText } from '../../../scripts/legalTexts'
import { hasPage } from '../../app/pages'
import type { LegalElement, LegalNode } from '../LegalText'

/**
 * What each text is made of: a paragraph, a section or a brand value that gets lost on the way from one language to
 * another shows here. `brands` counts uses; a link that shows its own address has two.
 */
const forms: Readonly<Record<string, Form>> = {
  'es-MX/eConsent': { p: 26, strong: 1, brands: {} },
  'es-MX/licenses': { p: 10, strong: 2, brands: {} },
  'es-MX/userAgreement': {
    ...{ h2: 9, h3: 2, p: 82, ol: 4, li: 15, table: 1, em: 1, a: 3 },
    brands: {},
  },
  'es-MX/userAgreement?personal': {
    ...{ h2: 9, h3: 2, p: 83, ol: 4, li: 15, table: 1, em: 1, a: 3 },
    brands: { userCreateDate: 1, userNameFull: 1, userPrimaryAccountNumber: 1 },
  },
  'es-US/privacyPolicy': {
    ...{ p: 36, ol: 27, ul: 10, li: 51, table: 4, tr: 17, a: 2, links: 1 },
    brands: {},
  },
  'en-US/cardholderAgreement': {
    ...{ h1: 38, a: 38, p: 215, table: 5, tr: 42, th: 103, links: 5 },
    brands: {
      ...{ APP_NAME: 2, APP_NAME_LONG: 3, PHONE_NUMBER: 2, PHONE_NUMBER_DEBIT: 16, SUPPORT_EMAIL: 1 },
      ...{ SUPPORT_EMAIL_DEBIT: 5, WEBSITE_URL: 6, ADDRESS_LINE_1: 1, ADDRESS_LINE_2: 1 },
    },
  },
  'en-US/cardholderAgreement?tarnel': {
    ...{ h1: 37, a: 37, p: 223, table: 5, tr: 42, th: 103, links: 6 },
    brands: {
      ...{ APP_NAME_LONG: 4, PHONE_NUMBER: 2, PHONE_NUMBER_DEBIT: 16, SUPPORT_EMAIL_DEBIT: 5 },
      ...{ WEBSITE_URL: 6, ADDRESS_LINE_1: 1, ADDRESS_LINE_2: 1 },
    },
  },
  'en-US/cardholderAgreement?quarrin': {
    ...{ h1: 37, a: 37, p: 223, table: 5, tr: 42, th: 103, links: 6 },
    brands: {
      ...{ APP_NAME_LONG: 4, PHONE_NUMBER: 2, PHONE_NUMBER_DEBIT: 15, SUPPORT_EMAIL_DEBIT: 5 },
      ...{ WEBSITE_URL: 6, ADDRESS_LINE_1: 1, ADDRESS_LINE_2: 1 },
    },
  },
  'en-US/cardholderAgreement.orvel': {
    ...{ h1: 1, ol: 1, ul: 4, li: 44, table: 2, tr: 32, sup: 2, links: 7 },
    brands: {},
  },
  'en-US/eConsent': {
    ...{ h1: 1, p: 12, ul: 3, li: 14, strong: 7, links: 2 },
    brands: { APP_NAME: 6, APP_NAME_LONG: 2, FULL_ADDRESS: 3, SUPPORT_EMAIL: 4 },
  },
  'en-US/eConsent.obrin': { h1: 2, h2: 1, p: 11, brands: {} },
  'en-US/feesLimits': {
    ...{ h1: 1, h2: 3, table: 7, tr: 59, a: 5, links: 4 },
    brands: {
      ...{ APP_NAME: 10, APP_NAME_LONG: 1, EN_PHONE_NUMBER: 2, EN_PHONE_NUMBER_DEBIT: 1 },
      ...{ WEBSITE_URL: 2, ADDRESS_LINE_1: 1, ADDRESS_LINE_2: 1 },
    },
  },
  'en-US/feesLimits.obrin': { table: 3, tr: 27, brands: {} },
  'en-US/licenses': { h1: 1, p: 3, a: 1, brands: { APP_NAME: 2 } },
  'en-US/licenses.obrin': { p: 2, img: 1, brands: {} },
  'en-US/privacyPolicy': {
    ...{ h1: 1, h2: 14, p: 24, ul: 3, li: 19, a: 16, links: 4 },
    brands: { APP_NAME: 16, APP_NAME_LONG: 2, SUPPORT_EMAIL: 4, WEBSITE_URL: 2 },
  },
  'en-US/privacyPolicy.obrin': { h1: 15, p: 45, brands: {} },
  'es-US/cardholderAgreement': {
    ...{ p: 258, strong: 50, table: 5, tr: 42, th: 103 },
    brands: {
      ...{ APP_NAME: 2, APP_NAME_LONG: 3, PHONE_NUMBER: 2, PHONE_NUMBER_DEBIT: 16, SUPPORT_EMAIL: 1 },
      ...{ SUPPORT_EMAIL_DEBIT: 5, WEBSITE_URL: 6, FULL_ADDRESS: 1 },
    },
  },
  'es-US/cardholderAgreement?tarnel': {
    ...{ p: 265, strong: 52, table: 5, tr: 42, th: 103, links: 4 },
    brands: {
      ...{ APP_NAME: 2, APP_NAME_LONG: 3, PHONE_NUMBER: 2, PHONE_NUMBER_DEBIT: 16 },
      ...{ SUPPORT_EMAIL_DEBIT: 5, WEBSITE_URL: 6, FULL_ADDRESS: 1 },
    },
  },
  'es-US/cardholderAgreement?quarrin': {
    ...{ p: 265, strong: 52, table: 5, tr: 42, th: 103, links: 4 },
    brands: {
      ...{ APP_NAME: 2, APP_NAME_LONG: 3, PHONE_NUMBER: 2, PHONE_NUMBER_DEBIT: 16 },
      ...{ SUPPORT_EMAIL_DEBIT: 5, WEBSITE_URL: 6, FULL_ADDRESS: 1 },
    },
  },
  'es-US/eConsent': {
    ...{ h1: 1, p: 12, ul: 3, li: 14, strong: 7, a: 1, links: 2 },
    brands: { APP_NAME: 4, APP_NAME_LONG: 4, FULL_ADDRESS: 3, SUPPORT_EMAIL: 4 },
  },
  'es-US/feesLimits': {
    ...{ h1: 1, h2: 4, table: 7, tr: 58, a: 5, links: 2 },
    brands: {
      ...{ APP_NAME: 14, APP_NAME_LONG: 1, PHONE_NUMBER: 2, PHONE_NUMBER_DEBIT: 1 },
      ...{ SUPPORT_EMAIL_DEBIT: 1, WEBSITE_URL: 1 },
    },
  },
  'es-US/licenses': { h1: 1, p: 3, a: 1, brands: { APP_NAME: 2 } },
  'es-US/userAgreement': {
    ...{ h1: 1, h2: 5, h3: 94, p: 122, ul: 6, ol: 1, li: 63, strong: 92, sup: 1, a: 101, links: 20 },
    brands: {
      ...{ APP_NAME: 26, APP_NAME_LONG: 7, FULL_ADDRESS: 2, PHONE_NUMBER: 3 },
      ...{ SUPPORT_EMAIL: 11, WEBSITE_URL: 3 },
    },
  },
  'fr-US/eConsent': {
    ...{ h1: 1, p: 12, ul: 3, li: 14, strong: 7, a: 2, links: 1 },
    brands: { APP_NAME: 5, APP_NAME_LONG: 3, FULL_ADDRESS: 2, SUPPORT_EMAIL: 2 },
  },
  'fr-US/feesLimits': {
    ...{ h1: 1, h2: 3, table: 7, tr: 56, a: 7, links: 4 },
    brands: {
      ...{ APP_NAME: 15, APP_NAME_LONG: 1, FR_PHONE_NUMBER: 3, FR_PHONE_NUMBER_DEBIT: 2 },
      ...{ WEBSITE_URL: 4, FULL_ADDRESS: 2 },
    },
  },
  'fr-US/licenses': { h1: 1, p: 3, a: 1, brands: { APP_NAME: 2 } },
  'fr-US/privacyPolicy': {
    ...{ h1: 1, h2: 14, p: 24, ul: 3, li: 20, a: 16, links: 5 },
    brands: { APP_NAME: 37, APP_NAME_LONG: 1, SUPPORT_EMAIL: 6, WEBSITE_URL: 2 },
  },
  'en-US/userAgreement': {
    ...{ h1: 1, h2: 7, h3: 82, p: 130, ul: 7, ol: 1, li: 66, strong: 6, sup: 2, a: 93, links: 23 },
    brands: {
      ...{ ADDRESS_LINE_1: 2, ADDRESS_LINE_2: 2, APP_NAME: 26, APP_NAME_LONG: 8 },
      ...{ PHONE_NUMBER: 9, SUPPORT_EMAIL: 12, WEBSITE_URL: 2 },
    },
  },
  'en-US/userAgreement.obrin': {
    // Ten lists, three of them with lists inside.
    ...{ h1: 9, h2: 64, h3: 2, p: 193, ol: 15, li: 16, sup: 5, del: 4 },
    brands: {},
  },
  'fr-US/userAgreement': {
    ...{ h1: 1, h2: 8, h3: 82, p: 130, ul: 7, ol: 1, li: 66, strong: 6, sup: 2, a: 94, links: 23 },
    brands: {
      ...{ APP_NAME: 27, APP_NAME_LONG: 8, FULL_ADDRESS: 2, PHONE_NUMBER: 7 },
      ...{ SUPPORT_EMAIL: 10, WEBSITE_URL: 2 },
    },
  },
  'es-MX/feesLimits': {
    ...{ h1: 1, h2: 4, p: 52, table: 4, tr: 15, td: 35, strong: 16, a: 4 },
    brands: {},
  },
  'es-MX/userEnrollmentContract': {
    ...{ h2: 7, h3: 19, p: 137, table: 2, tr: 9, td: 17, ol: 11, li: 17, strong: 24, a: 55 },
    brands: {},
  },
}

/**
 * The index signature has to allow a record beside the number, because TypeScript requires the
 * named property "brands" to fit it as well.
 */
interface Form {
  /** Elements by tag; "a" are anchors. */
  readonly [tag: string]: number | Readonly<Record<string, number>>
  /**
   * Uses by placeholder name. It is required, so a text without placeholders says so with an empty
   * object.
   */
  readonly brands: Readonly<Record<string, number>>
}

/**
 * Taken from the module and not from the working directory, so the tests can be started anywhere.
 */
const folder = import.meta.dirname

/** "en-US/cardholderAgreement?tarnel" is a variant. */
const compiled = (name: string) => {
  // "en-US/cardholderAgreement?tarnel" splits into the path "en-US/cardholderAgreement" and the
  // variant "tarnel"; a key without a question mark gets the variant "default". Both keys
  // therefore read the same file.
  const [path = '', variant = 'default'] = name.split('?')
  const file = join(folder, `${path}.md`)
  // The locale is the first five characters of the path, "en-US" in "en-US/licenses", so the name
  // of a text's folder has to be a locale of that length.
  return compileLegalText({ file, variant, locale: path.slice(0, 5), text: readFileSync(file, 'utf8') })
}

/**
 * Walks the tree depth first and lists an element before its descendants. Strings are dropped: a
 * paragraph with some text and a bold word gives two elements, the paragraph and its "strong".
 */
const elementsOf = (nodes: readonly LegalNode[]): readonly LegalElement[] =>
  nodes.flatMap((node) => (typeof node === 'string' ? [] : [node, ...elementsOf(node.children ?? [])]))

/**
 * Tallies equal keys, so p, a, p gives { p: 2, a: 1 }. A key that doesn't occur is absent and not
 * zero.
 */
const countsOf = (keys: readonly string[]) => {
  const counts: Record<string, number> = {}
  for (const key of keys) counts[key] = (counts[key] ?? 0) + 1
  return counts
}

/**
 * Links are counted under "links" and not under their tag, which leaves "a" for anchors without an
 * href.
 */
const linkIn = ({ href }: LegalElement) => href !== undefined

// Each entry of the table becomes a test of its own, with its key in the title, so one changed
// text doesn't hide another.
test.each(Object.entries(forms))('%s has all its parts', (name, form) => {
  const { blocks } = compiled(name)
  const elements = elementsOf(blocks)
  // Labels repeat titles, and are never read beside them.
  const shown = JSON.stringify(blocks, (key, value) => (key === 'label' ? undefined : value))
  // Placeholders are searched in the serialized blocks, so one inside an href counts as well as
  // one in the text. The pattern takes the word characters right after "{{" as the name.
  const found = {
    ...countsOf(elements.map((element) => (linkIn(element) ? 'links' : element.tag))),
    brands: countsOf([...shown.matchAll(/\{\{(\w+)/g)].map(([, key = '']) => key)),
  }
  // This ignores tags that the entry doesn't list, but a listed tag has to occur exactly as often
  // as stated. A new kind of element in a text therefore passes until it is added to the entry.
  expect(found).toMatchObject(form)
  // Brands need the exact comparison: the one above would accept a placeholder that the entry
  // doesn't name, and an empty object would then say nothing.
  expect(found.brands).toEqual(form.brands)
})

/**
 * The paths are relative to the folder and include its subfolders, so cutting off the last three
 * characters, ".md", gives a key of the table.
 */
const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) =>
  file.endsWith('.md'),
)

test('no text is without its form, and all links inside the client lead somewhere', () => {
  const texts = Object.keys(forms)
  // Keys with a variant never equal a file's path, so a file needs its plain entry even if its
  // variants are listed. The reverse, an entry without a file, fails in compiled(), where reading
  // throws.
  expect(files.filter((file) => !texts.includes(file.slice(0, -3)))).toEqual([])
  const lost = texts.flatMap((name) => {
    const elements = elementsOf(compiled(name).blocks)
    // Ids are gathered per compiled text: a link can only lead to an id in its own text, and two
    // texts may use the same id.
    const ids = elements.map(({ id }) => id).filter((id) => id !== undefined)
    // An href that starts with "/" has to be a page of the app, and one that starts with "#" has
    // to match an id once the sign is cut off. Other addresses, and elements without an href, are
    // not reported.
    const leadsNowhere = ({ href = '' }: LegalElement) =>
      (href.startsWith('/') && !hasPage(href)) || (href.startsWith('#') && !ids.includes(href.slice(1)))
    // An id is reported from its second place on, because indexOf finds the first: a, b, a gives
    // one message about a.
    return [
      ...elements.filter(leadsNowhere).map(({ href }) => `${name} links to ${href}`),
      ...ids
        .filter((id, index) => ids.indexOf(id) !== index)
        .map((id) => `${name} has two places named ${id}`),
    ]
  })
  // Comparing the whole list with an empty one makes a failure print all the problems at once,
  // with the names of their texts.
  expect(lost).toEqual([])
})

test('French signs never stand alone at the start of a line', () => {
  // Only the default variants are compiled here, as the names come from the files and not from the
  // table.
  const french = files.filter((file) => file.startsWith('fr')).map((file) => compiled(file.slice(0, -3)))
  // A line can break at an ordinary space, which would part the sign from its word; a no-break
  // space doesn't match the pattern. JSON.stringify adds no spaces of its own here, so a match
  // comes from the compiled content.
  expect(JSON.stringify(french)).not.toMatch(/ [?!;:%»]|« /)
})
