/** Reads the digits of a text as cents: "123" is "1.23". The result always has a point, whatever the locale. */
const amountOfDigits = (text: string) => {
  const cents = text.replace(/\D/g, '').replace(/^0+/, '')
  if (!cents) return ''
  const padded = cents.padStart(3, '0')
  return `${padded.slice(0, -2)}.${padded.slice(-2)}`
}

/** Formats an amount for a locale, without its currency. */
export const displayAmount = (amount: string, locale: string) =>
  amount &&
  new Intl.NumberFormat(locale, { minimumFractionDigits: 2, maximumFractionDigits: 2 }).format(
    amount as `${number}`,
  )

/**
 * Reads an amount in any usual format: "25" is "25.00", "$1,250" is "1250.00", and "1.250,5" is "1250.50". A single
 * point or comma before three digits separates thousands, because no amount has three decimals. If there are several
 * numbers, the first one counts: "25 (2 tickets)" is "25.00".
 */
export const readAmount = (text: string) => {
  const [number = ''] = /[.,]?\d+([.,'\u2019]\d+|\s\d{3}(?!\d))*/.exec(text) ?? []
  const written = number.replace(/[^\d.,]/g, '')
  const isWhole = /^[1-9]\d{0,2}(,\d{3})+$|^[1-9]\d{0,2}(\.\d{3})+$|^\d*$/.test(written)
  const [, whole = '', decimals = ''] = (isWhole ? null : /^(.*)[.,](\d*)$/.exec(written)) ?? ['', written]
  return amountOfDigits(whole + decimals.slice(0, 2).padEnd(2, '0'))
}

const digitsIn = (text: string) => text.replace(/\D/g, '').length

interface Edit {
  /** The text and the caret of the input after the edit. */
  readonly text: string
  readonly caret: number
  /** The amount before the edit. */
  readonly before: string
  /** The `inputType` of the browser's event. */
  readonly inputType: string
}

/** Returns the amount after an edit, and how many digits are then to the right of the caret. */
export const editAmount = ({ before, caret, inputType, text }: Edit) => {
  let [left, right] = [text.slice(0, caret), text.slice(caret)]
  // The user has only deleted a mark, such as the point. Deletes the digit beside it instead.
  if (amountOfDigits(text) === before) {
    if (inputType === 'deleteContentBackward') left = left.replace(/\d(\D*)$/, '$1')
    if (inputType === 'deleteContentForward') right = right.replace(/\d/, '')
  }
  return { amount: amountOfDigits(left + right), digitsRight: digitsIn(right) }
}

/** Returns the position that has this many digits to its right. Points and commas beside it are to its right, too. */
export const caretBefore = (text: string, digitsRight: number) => {
  let caret = text.length
  for (let digits = 0; caret > 0 && digits < digitsRight; caret -= 1) {
    if (/\d/.test(text[caret - 1] ?? '')) digits += 1
  }
  while (caret > 0 && /\D/.test(text[caret - 1] ?? '')) caret -= 1
  return caret
}
