import { GraphQLError } from 'graphql'

/** Says which call failed, and where. The message of an error is left out: it may quote what was sent, a password too. */
export const logFailure = (call: string, error: unknown) => {
  const cause = error instanceof GraphQLError ? (error.originalError ?? error) : error
  const { name = '', stack = '' } = cause instanceof Error ? cause : {}
  const places = stack.split('\n').filter((line) => /^ {4}at /.test(line))
  console.error([`${call} failed: ${name}`, ...places].join('\n'))
}
