import type { MessageValues, Writer } from './Messages'

/**
 * Whether a text has only simple placeholders, such as "{name}". This is true for nearly all texts, and they need no
 * formatter.
 */
export const isPlainText = (text: string) => /^(?:[^{}']|'(?!['{}])|\{\w+\})*$/.test(text)

export const plainTextWriter = (text: string): Writer => {
  // Every second piece is the name of a placeholder.
  const pieces = text.split(/\{(\w+)\}/)
  return <Value>(values: MessageValues<Value> = {}) => {
    const parts = pieces.map((piece, index) => (index % 2 ? (values[piece] ?? '') : piece))
    return parts.some((part) => typeof part === 'object') ? parts : parts.join('')
  }
}
