import { useEffect, useState } from 'react'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { BankIcon } from '../../ui/controls/icons'
import { RadioGroupField } from '../../ui/forms/RadioGroupField'
import { useLocation } from '../../ui/pages/router'
import type { MethodChoiceProps } from './MethodStep'

/** Pesos are sent from the bank itself; we only tell how. */
export function MexicanBankChoice({ form, label }: MethodChoiceProps) {
  const [, navigate] = useLocation()
  const [isChosen, setChosen] = useState(false)
  // The choice is seen for a moment before the page goes.
  useEffect(() => {
    if (!isChosen) return
    const timer = setTimeout(
      () => navigate('/wallet/instructions/deposit/currency/MXN', { replace: true }),
      300,
    )
    return () => clearTimeout(timer)
  }, [isChosen, navigate])
  return (
    <RadioGroupField
      name="mexican-bank"
      errorText={form.errorText('subType')}
      label={label}
      options={[
        { value: 'MXN', label: <FormattedMessage id="My_Mexican_Bank_Account" />, picture: <BankIcon /> },
      ]}
      value={isChosen ? 'MXN' : ''}
      onChange={() => setChosen(true)}
    />
  )
}
