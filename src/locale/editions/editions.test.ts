import { expect, test } from 'vitest'
import { editions } from '../../../editions/editions'
import { getAppSettings } from './getAppSettings'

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
  { appId: 1, key: 'ES_ADDRESS_LINE_2', value: 'San Antonio, TX 78205' },
  { appId: 2, key: 'FR_SUPPORT_EMAIL_DEBIT', value: '' },
  { appId: 5, key: 'MX_APP_NAME_SHORT', value: undefined },
  { appId: 3, key: 'APP_NAME', value: 'APP_NAME' },
])('$key of edition $appId is $value', ({ appId, key, value }) => {
  expect(getAppSettings(appId)[key]).toBe(value)
})
