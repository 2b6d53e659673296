import type { MessageValues, Writer } from './Messages'

/** Whether a text has nothing but names in braces to fill; so have nearly all, and they need no formatter. */
export const isPlainText = (text: string) => /^(?:[^{}']|'(?!['{}])|\{\w+\})*$/.test(text)

export const plainTextWriter = (text: string): Writer => {
  // Every second piece is a name.
  const pieces = text.split(/\{(\w+)\}/)
  return <Value>(values: MessageValues<Value> = {}) => {
    const parts = pieces.map((piece, index) => (index % 2 ? (values[piece] ?? '') : piece))
    return parts.some((part) => typeof part === 'object') ? parts : parts.join('')
  }
}
