import { type Context, type ReactNode, useContext, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { EventsContext } from '../../../core/contexts/contexts'
import type { FormStore } from '../../../ui/forms/FormStore'
import { InputProvider } from '../../../ui/forms/InputContext'
import { useLeftForm } from '../../../ui/forms/useLeftForm'
import { type FlowStep, MultiStepPage } from '../../../ui/pages/flow/MultiStepPage'
import { useLocation } from '../../../ui/pages/router'
import { MoneyFlowContext, MoneyFlowVisit } from './MoneyFlowContext'
import { tellsRefusal, useReceiptOfSpentForm } from './spentForm'

interface Input<Values> {
  readonly context: Context<FormStore<Values>>
  readonly values: Values
  /** For a form with links to other pages: when the user comes back, the form is as it was. */
  readonly isKept?: boolean
}

interface Props<Values> {
  readonly steps: readonly FlowStep[]
  /** The store that the steps share, and its first values: `{ context: RecipientInput, values: noRecipient }`. */
  readonly input?: Input<Values>
}

const KeptInput = <Values extends object>(props: Input<Values> & { readonly children: ReactNode }) => (
  <props.context value={useLeftForm(props.values)}>{props.children}</props.context>
)

const isReceipt = (path: string) => path.endsWith('/order')

/**
 * The page of a money flow, from the form to the receipt. If the user leaves a confirmation without confirming, the
 * transaction is cancelled.
 */
export function MoneyFlow<Values extends object>({ input, steps }: Props<Values>) {
  const events = useContext(EventsContext)
  const [path, navigate] = useLocation()
  const [visit] = useState(() => new MoneyFlowVisit())

  useEffect(() => visit.callOffAllBut(path), [path, visit])
  useEffect(
    () => () => {
      visit.callOffAllBut('')
      if (visit.sentConfirmation) events.next({ name: 'wallet.payment.left.unanswered' })
    },
    [events, visit],
  )
  useLayoutEffect(() => {
    const { sentConfirmation } = visit
    if (sentConfirmation && path !== sentConfirmation) navigate(sentConfirmation, { replace: true })
  }, [navigate, path, visit])

  // Back never returns to a form whose payment was made. From the receipt, it leaves the flow. From elsewhere, it opens
  // the receipt.
  const receipt = useReceiptOfSpentForm()
  const pathBefore = useRef(path)
  useLayoutEffect(() => {
    if (receipt && pathBefore.current === receipt) history.back()
    else if (receipt) navigate(receipt, { replace: true })
    pathBefore.current = path
  }, [navigate, path, receipt])

  // After a receipt, the flow starts again with an empty form. The form keeps its values only if the user has to
  // correct something that was refused.
  const [round, setRound] = useState({ count: 0, path, isOver: isReceipt(path) })
  if (round.path !== path) {
    const beginsAnew = round.isOver && !isReceipt(path)
    const isOver = isReceipt(path) && !tellsRefusal()
    setRound({ count: beginsAnew ? round.count + 1 : round.count, path, isOver })
  }

  if (receipt) return null
  const page = <MultiStepPage key={round.count} steps={steps} />
  const Provider = input?.isKept ? KeptInput : InputProvider
  return (
    <MoneyFlowContext value={visit}>
      {input ? (
        <Provider key={round.count} {...input}>
          {page}
        </Provider>
      ) : (
        page
      )}
    </MoneyFlowContext>
  )
}
