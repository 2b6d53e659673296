import { useFragment } from '@apollo/client/react'
import { TransactionNetworkFields } from '../../../../contract/documents/fragments.graphql'
import type { AccountTransaction } from '../../../../contract/records'

/** A transaction as the client holds it, whichever list shows it; null when it holds none. */
export const useCachedTransaction = (transID: string | undefined): AccountTransaction | null => {
  const result = useFragment({
    ...TransactionNetworkFields,
    from: transID === undefined ? null : `AccountTransaction:${Number(transID)}`,
  })
  return result.complete ? result.data : null
}
