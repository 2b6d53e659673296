import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import type { FormStore } from '../../ui/forms/FormStore'
import { firstErrorOf } from '../../ui/forms/validationErrors'
import type { RecipientValues } from '../find/Recipient'
import { type FoundUser, useFindUser } from '../find/useFindUser'
import { UserInviteDialog } from '../invitations/UserInviteDialog'
import { UserHandleAutoComplete } from './UserHandleAutoComplete'

interface Props {
  /** The form's id, for the step's Next button: `<StepperNextButton type="submit" form={id} />`. */
  readonly id: string
  readonly flow: 'send-money' | 'request-money'
  /** The values of the flow; the picker writes `counterParty` and `counterPartyList` before `onFound`. */
  readonly values: FormStore<RecipientValues>
  /** Leads on: to the amount with a `counterParty`, else to the choice among `counterPartyList`. */
  readonly onFound: (found: FoundUser) => void
}

/** Asks with whom money is exchanged, and offers an invitation to whoever has no account yet. */
export function UserHandlePicker({ flow, id, onFound, values }: Props) {
  const { forgetUnknownUser, form, unknownUser } = useFindUser({ onFound, values })
  const field = form.field('handle', { errorKeys: ['email', 'handle', 'phone', 'sessionUserId'] })
  const isOwnHandle = firstErrorOf(form.validationErrors, ['sessionUserId']) !== undefined
  return (
    <>
      <UserHandleAutoComplete
        form={form}
        formId={id}
        value={field.value}
        appID={form.values.contact?.appID ?? null}
        onType={(handle) => {
          form.setValues({ contact: null })
          field.onChange(handle)
        }}
        onPick={(contact) => {
          form.clearErrors()
          form.setValues({ contact, handle: contact.email || contact.phone || '' })
        }}
        label={<FormattedMessage id="global.To" />}
        helperText={<FormattedMessage id="Email_Address_or_Mobile_Number" />}
        errorText={
          isOwnHandle ? (
            <FormattedMessage id={`global.validation.wallet.${flow}.user.sessionUserId.any.invalid`} />
          ) : (
            field.errorText
          )
        }
        disabled={field.disabled}
      />
      {unknownUser && <UserInviteDialog {...unknownUser} onClose={forgetUnknownUser} />}
    </>
  )
}
