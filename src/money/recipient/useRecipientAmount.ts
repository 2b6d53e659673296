import { useState } from 'react'
import type { Form } from '../../ui/forms/useForm'
import { type MoneyCallOptions, useMoneyCall } from '../flow/useMoneyCall'
import { type Disallowed, isDisallowed } from './TransferDisallowedDialog'

interface AmountValues {
  readonly amount: string
  readonly currencyCode: string
  readonly message: string
}

export interface RecipientAmount {
  readonly form: Form<AmountValues>
  /** Why no money may move between these two people. */
  readonly disallowed: Disallowed | null
}

type Options<Request> = Omit<MoneyCallOptions<AmountValues, Request>, 'action' | 'offersRetry' | 'values'> & {
  /** Which currency is offered first. */
  readonly currencyCode: string
}

/** The form behind `RecipientAmountFrame`, which creates the transaction. */
export function useRecipientAmount<Request>({
  currencyCode,
  onRefusal,
  ...call
}: Options<Request>): RecipientAmount {
  const [disallowed, setDisallowed] = useState<Disallowed | null>(null)
  const form = useMoneyCall({
    ...call,
    action: 'initiate',
    values: { amount: '', currencyCode, message: '' },
    onRefusal: (key, error) => {
      if (!isDisallowed(key)) return onRefusal?.(key, error) ?? false
      setDisallowed(key)
      return true
    },
    offersRetry: true,
  })
  return { disallowed, form }
}
