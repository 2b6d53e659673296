/*
 * Checks how `validateTransfer` cleans a copied transfer number, and which error keys faulty
 * details cause. Both tables change single fields of one valid transfer.
 */
import { expect, test } from 'vitest'
import { messageIdSuffix } from '../../../../ui/forms/validationErrors'
import { noCashValues } from '../CashInput'
import { validateTransfer } from './validateTransfer'

const transfer = { ...noCashValues, amount: '4999.99', mtcn: '0555014271', relationshipToSender: 'Family' }
const reason = 'Goods &amp; Services payment'

// Copied text can contain characters that look normal or can't be seen. The fourth case has
// non-breaking hyphens and a zero-width space. The leading zero must survive in each case.
test.each([
  ['0555014271', '0555014271'],
  [' 055-501-4271 ', '0555014271'],
  ['055 501 4271', '0555014271'],
  ['055\u2011501\u20114271\u200b', '0555014271'],
  ['MTCN: 055-501-4271\n', '0555014271'],
  ['M.T.C.N. # 055-501-4271', '0555014271'],
])('the MTCN %j means %s', (mtcn, expected) => {
  expect(validateTransfer({ ...transfer, mtcn }).value).toMatchObject({ mtcn: expected })
})

// An empty number is reported as missing, but ` - ` only becomes empty during cleaning and so gets
// another key. The fourth case has a letter `l` among the digits.
test.each([
  [{}, []],
  [{ mtcn: '' }, ['mtcn.any.required']],
  [{ mtcn: ' - ' }, ['mtcn.any.empty']],
  [{ mtcn: '05550l4271' }, ['mtcn.string.regex.name.isNumeric']],
  [{ mtcn: '05550142711' }, ['mtcn.string.max']],
  [{ relationshipToSender: '' }, ['relationshipToSender.any.required']],
  [{ amount: '5000.00' }, ['transactionReason.any.required']],
  [{ amount: '5000.00', transactionReason: reason }, []],
  [{ needsTransactionReason: true }, ['transactionReason.any.required']],
  [{ myWUNumber: '5'.repeat(30) }, []],
  [{ myWUNumber: '5'.repeat(31) }, ['myWUNumber.string.max']],
])('a transfer with %j has the errors %j', (changes, expected) => {
  const details = validateTransfer({ ...transfer, ...changes }).error?.details ?? []
  expect(details.map(messageIdSuffix)).toEqual(expected)
})
