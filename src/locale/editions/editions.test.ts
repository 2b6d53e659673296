import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { type Edition, editionNamed, editions } from '../../../editions/editions'

const luminance = (colour: string) => {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((start) => {
    const part = Number.parseInt(colour.slice(start, start + 2), 16) / 255
    return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4
  })
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

test.each(editions)('white text is readable on the buttons of $name', ({ metadata }) => {
  const { primary, secondary } = metadata.themes.light.palette
  for (const colour of [primary.light, primary.main, primary.dark, secondary.main]) {
    expect(1.05 / (luminance(colour ?? '') + 0.05), colour).toBeGreaterThan(4.5)
  }
})

test('every folder is an edition in the list', () => {
  const folders = readdirSync('editions', { withFileTypes: true }).filter((entry) => entry.isDirectory())
  expect(folders.map(({ name }) => name).sort()).toEqual(editions.map(({ name }) => name).sort())
})

/** Finds lists, texts and colours in the source. */
const value = /\[[^[\]{}]*\]|'[^'\n]*'|"[^"\n]*"|#[\da-f]{6}/gi

/** Values that editions may share: numbers, codes, options, attributes that all pictures have, and a common friend. */
const common = new RegExp(
  [
    /^.[\d.#]*.$/,
    /^\[?('[A-Z]{2,3}'(, )?)+\]?$/,
    /^'(employer|lawFirm|Tagline_\w+|svg)'$/,
    /^"(img|white|#fff|0 0 .*|http:.*)"$/,
    /^\['Rosa', '', 'Delgado'\]$/,
  ]
    .map(({ source }) => source)
    .join('|'),
)

/** All values in the edition's files. */
const valuesOf = ({ name }: Edition) =>
  readdirSync(`editions/${name}`).flatMap((file) => {
    const text = readFileSync(`editions/${name}/${file}`, 'utf8').replace(/^import .*$/gm, '')
    return (text.match(value) ?? []).map((value) => ({ file, value }))
  })

test.each(editions)('$name has no values copied from the editions above it in the list', (edition) => {
  const above = new Set(
    editions
      .slice(0, editions.indexOf(edition))
      .flatMap(valuesOf)
      .map(({ value }) => value),
  )
  const copied = valuesOf(edition).filter(({ value }) => above.has(value) && !common.test(value))
  expect(copied.map(({ file, value }) => `${file}: ${value}`)).toEqual([])
  expect(readFileSync(`editions/${edition.name}/icon.svg`, 'utf8')).toContain(
    `<title>${edition.metadata.appDisplayName}</title>`,
  )
})

// If a user sends money to a person in several editions, the client asks for one of them.
test('Rosa is the only friend or relative who may be in several editions', () => {
  const names = editions.flatMap(({ people: { brother, friends, mother } }) =>
    [mother, brother, ...friends].map(([first]) => first),
  )
  const repeated = names.filter((first, index) => names.indexOf(first) !== index)
  expect(repeated.filter((first) => first !== 'Rosa')).toEqual([])
})

test.each([
  { name: 'tolvana', key: 'ES_ADDRESS_LINE_2', value: 'San Antonio, TX 78205' },
  { name: 'obrin', key: 'FR_SUPPORT_EMAIL_DEBIT', value: '' },
  { name: 'quarrin', key: 'APP_NAME_LONG', value: 'Quarrin Staffing' },
] as const)('$key of $name is $value', ({ key, name, value }) => {
  expect(editionNamed(name).metadata.appSettings[key]).toBe(value)
})
