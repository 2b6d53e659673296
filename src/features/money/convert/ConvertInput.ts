import { createInputContext } from '../../../ui/forms/InputContext'

/** The form's values. They are still there when the user comes back from the confirmation. */
export const ConvertInput = createInputContext<{
  readonly accountID: number
  readonly amount: string
  readonly fromCurrencyCode: string
  readonly toCurrencyCode: string
}>()
