import { useState } from 'react'
import { useStepInput } from '../../../ui/forms/InputContext'
import { type MoneyCallOptions, useMoneyCall } from '../flow/useMoneyCall'
import { RecipientInput, type RecipientInputValues } from './RecipientInput'
import { type Disallowed, isDisallowed } from './TransferDisallowedDialog'

type Options<Request> = Omit<MoneyCallOptions<RecipientInputValues, Request>, 'action' | 'values'>

/** The form of `RecipientAmountFrame`. Creates the transaction. */
export function useRecipientAmount<Request>({ onRefusal, ...call }: Options<Request>) {
  const [disallowed, setDisallowed] = useState<Disallowed | null>(null)
  const form = useMoneyCall({
    ...call,
    action: 'initiate',
    values: useStepInput(RecipientInput),
    onRefusal: (key, error) => {
      if (!isDisallowed(key)) return onRefusal?.(key, error) ?? false
      setDisallowed(key)
      return true
    },
  })
  return { disallowed, form }
}

export type RecipientAmount = ReturnType<typeof useRecipientAmount>
