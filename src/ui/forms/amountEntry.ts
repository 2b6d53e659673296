/** The amount that the digits of a text stand for, read as cents: "123" is "1.23". Always with a point. */
const amountOfDigits = (text: string) => {
  const cents = text.replace(/\D/g, '').replace(/^0+/, '')
  if (!cents) return ''
  const padded = cents.padStart(3, '0')
  return `${padded.slice(0, -2)}.${padded.slice(-2)}`
}

/** The amount as the locale writes it, without its currency. */
export const displayAmount = (amount: string, locale: string) =>
  amount &&
  new Intl.NumberFormat(locale, { minimumFractionDigits: 2, maximumFractionDigits: 2 }).format(
    amount as `${number}`,
  )

/**
 * The amount that a written text names, wherever it comes from: "25" is "25.00", "$1,250" is "1250.00", and "1.250,5"
 * is "1250.50". A lone mark with three digits behind it parts thousands, because no amount has three decimals. Of
 * several numbers the first counts: "25 (2 tickets)" is "25.00".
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
  /** What the input shows after the key or paste, and where its caret stands. */
  readonly text: string
  readonly caret: number
  /** The amount before the edit. */
  readonly before: string
  /** What the browser calls the edit. */
  readonly inputType: string
}

/** The amount after an edit, and how many digits stand right of the caret then. */
export const editAmount = ({ before, caret, inputType, text }: Edit) => {
  let [left, right] = [text.slice(0, caret), text.slice(caret)]
  // The key took only a mark such as the point: it means the digit beyond.
  if (amountOfDigits(text) === before) {
    if (inputType === 'deleteContentBackward') left = left.replace(/\d(\D*)$/, '$1')
    if (inputType === 'deleteContentForward') right = right.replace(/\d/, '')
  }
  return { amount: amountOfDigits(left + right), digitsRight: digitsIn(right) }
}

/** The place in a text with so many digits on its right, before any mark. */
export const caretBefore = (text: string, digitsRight: number) => {
  let caret = text.length
  for (let digits = 0; caret > 0 && digits < digitsRight; caret -= 1) {
    if (/\d/.test(text[caret - 1] ?? '')) digits += 1
  }
  while (caret > 0 && /\D/.test(text[caret - 1] ?? '')) caret -= 1
  return caret
}
