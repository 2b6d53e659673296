import { useFragment } from '@apollo/client/react'
import { TransactionNetworkFields } from '../../../../contract/documents/fragments.graphql'
import type { AccountTransaction } from '../../../../contract/records'

/** A transaction from the cache, whichever list it is in. Null if the cache doesn't have it. */
export const useCachedTransaction = (transID: string | undefined): AccountTransaction | null => {
  const result = useFragment({
    ...TransactionNetworkFields,
    from: transID === undefined ? null : `AccountTransaction:${Number(transID)}`,
  })
  return result.complete ? result.data : null
}
