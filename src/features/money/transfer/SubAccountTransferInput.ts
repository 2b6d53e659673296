import { createInputContext } from '../../../ui/forms/InputContext'

/** The form's values. They are still there when the user comes back from the confirmation. */
export const SubAccountTransferInput = createInputContext<{
  readonly amount: string
  readonly currencyCode: string
  readonly fromAccount: number
  readonly toAccount: number
}>()
