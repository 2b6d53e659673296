import { expect, test } from 'vitest'
import { fileNameOf } from './fileNameOf'

test.each([
  ['transactions statement.pdf', 'transactions-statement.pdf'],
  ['a.b.pdf', 'a-b.pdf'],
  ['../año/x.p/df', '---a-o-x.p-df'],
  ['receipt', 'receipt'],
])('the file "%s" is saved as "%s"', (name, kept) => {
  expect(fileNameOf(name)).toBe(kept)
})
