import { expect, test } from 'vitest'
import { editionNamed, editions } from '../../../editions/editions'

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

test.each([
  { name: 'tolvana', key: 'ES_ADDRESS_LINE_2', value: 'San Antonio, TX 78205' },
  { name: 'obrin', key: 'FR_SUPPORT_EMAIL_DEBIT', value: '' },
  { name: 'quarrin', key: 'APP_NAME_LONG', value: 'Quarrin Staffing' },
] as const)('$key of $name is $value', ({ key, name, value }) => {
  expect(editionNamed(name).metadata.appSettings[key]).toBe(value)
})
