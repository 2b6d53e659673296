import { existsSync, readdirSync, readFileSync } from 'node:fs'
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

test('every folder is an edition in the list, and every card picture has its size', () => {
  const folders = readdirSync('editions', { withFileTypes: true }).filter((entry) => entry.isDirectory())
  expect(folders.map(({ name }) => name).sort()).toEqual(editions.map(({ name }) => name).sort())
  const withCards = editions.filter(({ name }) => existsSync(`editions/${name}/CardPicture.tsx`))
  expect(withCards).toEqual(editions.filter(({ cardPicture }) => cardPicture))
})

/** Firms and banks that stand behind several editions, places without an address, and what repeats another setting. */
const shared = /^(MX_|CLABE|DEBIT_CARD_NAME|DIRECT_DEPOSIT|ONBOARDING_TAGLINE|(EN|ES|FR|TL)_)|=#?$/

test.each(editions)('$name shows nothing that belongs to another edition', (edition) => {
  expect(readFileSync(`editions/${edition.name}/icon.svg`, 'utf8')).toContain(
    `<title>${edition.metadata.appDisplayName}</title>`,
  )
  const marksOf = ({ cardPicture, logo, metadata, name }: Edition) => [
    ...['icon.svg', ...(cardPicture ? ['CardPicture.tsx'] : [])].map(
      (file) => `${file}=${readFileSync(`editions/${name}/${file}`, 'utf8')}`,
    ),
    `logo.ts=${JSON.stringify(logo.paths)}`,
    `themes=${JSON.stringify(metadata.themes)}`,
    ...Object.entries(metadata.appSettings).map(([key, value]) => `${key}=${value}`),
  ]
  const others = new Set(editions.filter((other) => other !== edition).flatMap(marksOf))
  expect(marksOf(edition).filter((mark) => others.has(mark) && !shared.test(mark))).toEqual([])
})

test.each([
  { name: 'tolvana', key: 'ES_ADDRESS_LINE_2', value: 'San Antonio, TX 78205' },
  { name: 'obrin', key: 'FR_SUPPORT_EMAIL_DEBIT', value: '' },
  { name: 'quarrin', key: 'APP_NAME_LONG', value: 'Quarrin Staffing' },
] as const)('$key of $name is $value', ({ key, name, value }) => {
  expect(editionNamed(name).metadata.appSettings[key]).toBe(value)
})
