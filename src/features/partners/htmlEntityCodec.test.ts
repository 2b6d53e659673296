import { expect, test } from 'vitest'
import { htmlEntityCodec } from './htmlEntityCodec'

test.each([
  ['Goods & Services payment', 'Goods &amp; Services payment'],
  ['a < b > "c"', 'a &lt; b &gt; &quot;c&quot;'],
  ['&lt;', '&amp;lt;'],
  ['', ''],
])('%s is stored as %s', (text, stored) => {
  expect(htmlEntityCodec.encode(text)).toBe(stored)
  expect(htmlEntityCodec.decode(stored)).toBe(text)
})
