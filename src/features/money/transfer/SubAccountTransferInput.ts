import { createInputContext } from '../../../ui/forms/InputContext'

/** What the form keeps when its user comes back from the confirmation. */
export const SubAccountTransferInput = createInputContext<{
  readonly amount: string
  readonly currencyCode: string
  readonly fromAccount: number
  readonly toAccount: number
}>()
