import { expect, test } from 'vitest'
import { caretBefore, displayAmount, editAmount, readAmount } from './amountEntry'

/** Types into a field like a browser: "|" is the caret, "<" is Backspace, ">" is Delete. */
const typing = (shown: string, keys: string, locale = 'en') => {
  let caret = shown.includes('|') ? shown.indexOf('|') : shown.length
  let text = shown.replace('|', '')
  let { amount } = editAmount({ text, caret, before: '', inputType: '' })
  for (const key of keys) {
    const inputType = { '<': 'deleteContentBackward', '>': 'deleteContentForward' }[key] ?? 'insertText'
    const left = text.slice(0, key === '<' ? caret - 1 : caret) + (inputType === 'insertText' ? key : '')
    const right = text.slice(key === '>' ? caret + 1 : caret)
    const edit = editAmount({ text: left + right, caret: left.length, before: amount, inputType })
    amount = edit.amount
    text = displayAmount(amount, locale)
    caret = caretBefore(text, edit.digitsRight)
  }
  return { amount, shown: `${text.slice(0, caret)}|${text.slice(caret)}` }
}

test.each([
  { shown: '', keys: '1', amount: '0.01', after: '0.01|' },
  { shown: '', keys: '123', amount: '1.23', after: '1.23|' },
  { shown: '', keys: '1234567', amount: '12345.67', after: '12,345.67|' },
  { shown: '', keys: '1234567', amount: '12345.67', after: '12.345,67|', locale: 'es' },
  { shown: '', keys: '1234567', amount: '12345.67', after: '12\u202f345,67|', locale: 'fr' },
  { shown: '', keys: '1234567<<', amount: '123.45', after: '123,45|', locale: 'fr' },
  { shown: '1.23', keys: '<', amount: '0.12', after: '0.12|' },
  { shown: '0.01', keys: '<', amount: '', after: '|' },
  { shown: '1|,234.50', keys: '9', amount: '19234.50', after: '19|,234.50' },
  { shown: '12,3|45.00', keys: '<', amount: '1245.00', after: '1,2|45.00' },
  { shown: '1,|234.50', keys: '<', amount: '234.50', after: '|234.50' },
  { shown: '1|,234.50', keys: '>', amount: '134.50', after: '1|34.50' },
  { shown: '12|.34', keys: '>>', amount: '0.12', after: '0.12|' },
  { shown: '', keys: '0a 0', amount: '', after: '|' },
])('typing $keys at "$shown" gives $amount ($locale)', ({ after, amount, keys, locale, shown }) => {
  expect(typing(shown, keys, locale)).toEqual({ amount, shown: after })
})

test.each([
  ['25', '25.00'],
  ['25.', '25.00'],
  ['12.5', '12.50'],
  ['.50', '0.50'],
  ['1,250', '1250.00'],
  ['1.250', '1250.00'],
  ['1,250.00', '1250.00'],
  ['1.250,5', '1250.50'],
  ['1,234,567', '1234567.00'],
  ['$1,234.56', '1234.56'],
  ['1 234,56 $ US', '1234.56'],
  ["1'234.50", '1234.50'],
  ['MXN 12,50', '12.50'],
  ['25 (2 tickets)', '25.00'],
  ['10-20', '10.00'],
  ['25 000 pesos, 3 days', '25000.00'],
  ['0.125', '0.12'],
  ['1250.000', '1250.00'],
  ['000', ''],
  ['lunch', ''],
  ['90071992547409.93', '90071992547409.93'],
])('pasting %s gives %s', (text, amount) => expect(readAmount(text)).toBe(amount))
