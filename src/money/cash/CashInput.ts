import { createInputContext } from '../../ui/forms/InputContext'

export interface CashValues {
  readonly amount: string
  /** Where the money comes from or goes to: the method, its partner, and which of its banks or places. */
  readonly subType: number | null
  readonly partner: number | null
  readonly partnerReference: number | null
}

export const noCashValues: CashValues = {
  amount: '',
  subType: null,
  partner: null,
  partnerReference: null,
}

/** What was sent last, and why it came back. The form begins with it. */
export const CashInput = createInputContext<CashValues>()
