import type { ValidatedError } from '../../../contract/ValidatedError'
import type { Path } from '../pages/Path'

/** Who wants to confirm a transaction that is settled already is sent to its order page. */
export const orderPathOf = (path: string, error: ValidatedError | null) =>
  path.includes('confirm') &&
  error?.details.some((details) => details.path[0]?.startsWith('transactionAlready'))
    ? (path.replace('confirm', 'order') as Path)
    : null
