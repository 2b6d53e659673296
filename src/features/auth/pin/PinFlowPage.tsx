/*
 * Runs the two-step flow in which a user chooses a PIN, either to create one or to change it. The
 * first step stores the PIN in a shared input; the second checks the repeat against it, asks for
 * the password and then sends everything. A `Flow` object holds what differs between creating and
 * changing: the routes, the texts, the success event and whether the pad is disabled.
 */
import { useApolloClient } from '@apollo/client/react'
import { useContext, useState } from 'react'
import { EventsContext, UserContext } from '../../../core/contexts/contexts'
import { publish } from '../../../core/services/AppEvent'
import { isWeb } from '../../../core/services/shell'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useGoBack } from '../../../ui/controls/useGoBack'
import { createInputContext, InputProvider } from '../../../ui/forms/InputContext'
import type { FormOutcome } from '../../../ui/forms/submitForm'
import { useForm } from '../../../ui/forms/useForm'
import { isOneOf } from '../../../ui/forms/validationErrors'
import { type FlowStep, MultiStepPage } from '../../../ui/pages/flow/MultiStepPage'
import type { Path } from '../../../ui/pages/Path'
import { Redirect, useLocation } from '../../../ui/pages/router'
import { useWayBack } from '../../../ui/pages/useWayBack'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { PasswordDialog } from '../security/PasswordDialog'
import { pageUserAuthenticationManageRoute } from '../security/securityPages'
import { PinPad } from './PinPad'
import { createPin } from './pinCalls'
import {
  pageUserPinCreateConfirmRoute,
  pageUserPinCreateRoute,
  pageUserPinEditConfirmRoute,
  pageUserPinEditRoute,
} from './pinPages'
import type { NewPin } from './validatePinConfirm'

interface Flow {
  readonly beginRoute: Path
  readonly confirmRoute: Path
  /**
   * Becomes part of message ids: `Edit` gives `global.Edit_Pin_Begin_Textfield_Hint`.
   */
  readonly texts: 'Create' | 'Edit'
  readonly successEvent: 'user.pin.create.success' | 'user.pin.edit.success'
  /** A PIN locks the phone app, so it can't be created in a browser. */
  readonly isDisabled: boolean
}

const NewPinContext = createInputContext<NewPin>()

/** The user types the PIN for the first time. Nothing is sent yet. */
function BeginStep({ confirmRoute, isDisabled, texts }: Flow) {
  const [, navigate] = useLocation()
  const form = useForm({
    name: 'user.pin.create',
    values: useContext(NewPinContext),
    submit: async () => {
      // When changing a PIN, the second step replaces the first in the history; when creating one,
      // it adds an entry.
      navigate(confirmRoute, { replace: texts === 'Edit' })
      return undefined
    },
  })
  // A change to the first PIN also empties the repeat, so digits typed against an earlier PIN
  // can't be left over in the second step.
  return (
    <PinPad
      disabled={isDisabled}
      value={form.values.pin}
      onChange={(pin) => form.setValues({ pin, confirmPin: '' })}
      onSubmit={() => void form.submit()}
      hintText={<FormattedMessage id={`global.${texts}_Pin_Begin_Textfield_Hint`} />}
    />
  )
}

/** The user types the PIN again. The password then proves that the user owns the account. */
function ConfirmStep({ beginRoute, isDisabled, successEvent, texts }: Flow) {
  const client = useApolloClient()
  const events = useContext(EventsContext)
  const { id: userId } = useContext(UserContext)
  const [, navigate] = useLocation()
  const input = useContext(NewPinContext)
  const [isAsking, setAsking] = useState(false)
  const form = useForm({
    name: 'user.pin.confirm',
    values: input,
    validate: async (values) => (await import('./validatePinConfirm')).validatePinConfirm(values),
    // Runs once the repeat has passed validation. It sends nothing itself; `create` does so when
    // the dialog has supplied the password.
    submit: async () => {
      setAsking(true)
      return undefined
    },
  })
  // A failure goes back to the password dialog, which makes this call, and the user stays on the
  // page.
  const create = async (password: string, requestID: string): Promise<FormOutcome> => {
    const outcome = await createPin(client, { ...form.values, password, userId }, requestID)
    if (outcome.kind !== 'done') return outcome
    // Awaited, so that the event is published before navigation takes this step off the screen.
    await publish(events, { name: successEvent })
    navigate(pageUserAuthenticationManageRoute, { replace: true })
    return undefined
  }
  const submit = async () => {
    // The errors are read from `input.get()` afterwards, because the values of this render date
    // from before the submit.
    await form.submit()
    // The digits are hidden, so the user can't see which one is wrong and types all of them again.
    const isWrong = input.get().validationErrors.some((details) => isOneOf(details, ['confirmPin']))
    if (isWrong) input.setValues({ confirmPin: '' })
  }
  useWayBack(true, useGoBack(beginRoute), 'step')
  // An empty PIN means that the first step hasn't been done, as after a reload. This stands below
  // the hooks, because React needs the same hooks on each render.
  if (!form.values.pin) return <Redirect replace to={beginRoute} />
  return (
    <>
      <PinPad
        disabled={isDisabled}
        value={form.values.confirmPin}
        onChange={(confirmPin) => {
          // Typing removes the last error. The reset after a wrong repeat goes past this handler,
          // so it doesn't call `clearErrors` itself.
          form.clearErrors()
          form.setValues({ confirmPin })
        }}
        onSubmit={() => void submit()}
        errorText={form.errorText('confirmPin') ?? form.generalErrorText()}
        hintText={<FormattedMessage id={`global.${texts}_Pin_Confirm_Textfield_Hint`} />}
      />
      {isAsking && <PasswordDialog submit={create} onClose={() => setAsking(false)} />}
    </>
  )
}

const creation: Flow = {
  beginRoute: pageUserPinCreateRoute,
  confirmRoute: pageUserPinCreateConfirmRoute,
  texts: 'Create',
  successEvent: 'user.pin.create.success',
  isDisabled: isWeb,
}
/**
 * The step list takes components without props, so these wrappers supply the flow. They are
 * defined once on purpose: a component created during rendering would be mounted anew each time
 * and lose its state.
 */
const CreateBegin = () => <BeginStep {...creation} />
const CreateConfirm = () => <ConfirmStep {...creation} />

const change: Flow = {
  beginRoute: pageUserPinEditRoute,
  confirmRoute: pageUserPinEditConfirmRoute,
  texts: 'Edit',
  successEvent: 'user.pin.edit.success',
  isDisabled: false,
}
const EditBegin = () => <BeginStep {...change} />
const EditConfirm = () => <ConfirmStep {...change} />

const createSteps: readonly FlowStep[] = [
  { route: pageUserPinCreateRoute, Step: CreateBegin },
  { route: pageUserPinCreateConfirmRoute, Step: CreateConfirm },
]
const editSteps: readonly FlowStep[] = [
  { route: pageUserPinEditRoute, Step: EditBegin },
  { route: pageUserPinEditConfirmRoute, Step: EditConfirm },
]

/** Both steps share what was typed. */
const PinFlow = ({ steps }: { readonly steps: readonly FlowStep[] }) => (
  <InputProvider context={NewPinContext} values={{ pin: '', confirmPin: '' }}>
    <MultiStepPage steps={steps} />
  </InputProvider>
)

/**
 * Each page renders its own provider, so the two flows don't share a typed PIN.
 */
export const PinCreatePage = withPageDefaults()(() => <PinFlow steps={createSteps} />)
export const PinEditPage = withPageDefaults()(() => <PinFlow steps={editSteps} />)
