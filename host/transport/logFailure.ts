import { GraphQLError } from 'graphql'

/**
 * Logs which call failed, and where in the code. Leaves out the error's message, because it may quote the request, even
 * a password.
 */
export const logFailure = (call: string, error: unknown) => {
  const cause = error instanceof GraphQLError ? (error.originalError ?? error) : error
  const { name = '', stack = '' } = cause instanceof Error ? cause : {}
  const places = stack.split('\n').filter((line) => /^ {4}at /.test(line))
  console.error([`${call} failed: ${name}`, ...places].join('\n'))
}
