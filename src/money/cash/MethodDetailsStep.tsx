import { useContext, useEffect, useEffectEvent, useState } from 'react'
import { UserContext } from '../../app/contexts/contexts'
import { CenteredSpinner } from '../../ui/controls/CenteredSpinner'
import { StepFrame } from '../../ui/pages/flow/StepFrame'
import { useRouteParams } from '../../ui/pages/RouteParamsContext'
import { Redirect } from '../../ui/pages/router'
import { expressRouteReverse } from '../../ui/pages/routes'
import { hasCreatedTransaction } from '../flow/spentForm'
import { useMoneyCall } from '../flow/useMoneyCall'
import { CashInput } from './CashInput'
import { cashCalls } from './cashCalls'
import type { CashFlow } from './cashFlows'

interface Props {
  readonly flow: CashFlow
}

/** Sends what was chosen, once for each showing. Whatever is wrong with it shows where it was chosen. */
export function MethodDetailsStep({ flow }: Props) {
  const { currencyCode = '' } = useRouteParams()
  const sent = useContext(CashInput)
  const user = useContext(UserContext)
  const { cancel, initiate } = cashCalls[flow.direction]
  const { submit, validationErrors, values } = useMoneyCall({
    name: flow.name,
    action: 'initiate',
    values: sent,
    validate: async (chosen) => {
      const { validateCash } = await import('./validateCash')
      return validateCash(flow.direction, chosen, currencyCode, user)
    },
    send: initiate,
    callOff: cancel,
  })

  // Back from the confirmation leads to the choice; after a reload nothing is chosen any more.
  const [isUsed] = useState(hasCreatedTransaction)
  const isOver = isUsed || values.subType === null || validationErrors.length > 0
  const send = useEffectEvent(() => {
    if (!isOver) void submit()
  })
  useEffect(() => {
    // An effect that is run twice sends once.
    const timer = setTimeout(send)
    return () => clearTimeout(timer)
  }, [])

  if (isOver) {
    const formRoute = `${flow.base}/currency/:currencyCode/general` as const
    return <Redirect replace to={expressRouteReverse(formRoute, { currencyCode })} />
  }
  return (
    <StepFrame>
      <CenteredSpinner />
    </StepFrame>
  )
}
