import { createInputContext } from '../../../ui/forms/InputContext'

/** What the form keeps when its user comes back from the confirmation. */
export const ConvertInput = createInputContext<{
  readonly accountID: number
  readonly amount: string
  readonly fromCurrencyCode: string
  readonly toCurrencyCode: string
}>()
