import { expect, test } from 'vitest'
import { darkSafeColor } from './darkSafeColor'

test.each([
  ['#FFFFFF', '#FFFFFF'],
  ['#CCCCCC', '#CCCCCC'],
  ['#333333', 'hsl(0, 0%, 80%)'],
  ['#000066', 'hsl(240, 100%, 80%)'],
  ['#660033', 'hsl(330, 100%, 80%)'],
  ['#1F4FBF', 'hsl(222, 72%, 78%)'],
  ['#0A4A47', 'hsl(177, 76%, 84%)'],
])('on a dark background, %s becomes %s', (colour, expected) => expect(darkSafeColor(colour)).toBe(expected))
