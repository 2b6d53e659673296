import { expect, test } from 'vitest'
import {
  contrastTextColor,
  generateColorPalette,
  hashOf,
  hexToRgb,
  hslToRgb,
  rgbToHsl,
} from './avatarColours'
import { darkSafeColor } from './darkSafeColor'

const blues = generateColorPalette('#3366CC')

test('a palette holds the shades of four hues without those close to the brand colour', () => {
  expect(blues).toHaveLength(53)
  expect(blues.slice(0, 6).map(({ h, s, l }) => [h, s, l])).toEqual([
    [220, 60, 60],
    [220, 60, 40],
    [220, 60, 65],
    [220, 60, 35],
    [220, 60, 70],
    [220, 60, 30],
  ])
  expect(generateColorPalette('#ffffff').map(({ l }) => l)).toEqual(
    Array.from({ length: 4 }, () => [20, 80, 30, 70, 40, 60, 50]).flat(),
  )
})

test.each([
  ['', 4022871197, { h: 220, s: 60, l: 25 }, '#fff'],
  ['Ana', 4002115647, { h: 310, s: 60, l: 85 }, '#000'],
])('the name "%s" always gets its own colour', (name, hash, colour, text) => {
  expect(hashOf(name)).toBe(hash)
  expect(blues[hash % blues.length]).toEqual(colour)
  expect(contrastTextColor(colour)).toBe(text)
})

test.each(['#3366cc', '#0f6b66', '#a63f24', '#808080'])('%s survives the way to HSL and back', (colour) => {
  const rgb = hexToRgb(colour)
  const back = hslToRgb(rgbToHsl(rgb))
  for (const channel of ['r', 'g', 'b'] as const)
    expect(Math.abs(back[channel] - rgb[channel])).toBeLessThan(3)
})

test.each([
  ['#FFFFFF', '#FFFFFF'],
  ['#CCCCCC', '#CCCCCC'],
  ['#000066', 'hsl(240, 100%, 80%)'],
])('on dark, %s becomes %s', (colour, expected) => expect(darkSafeColor(colour)).toBe(expected))
