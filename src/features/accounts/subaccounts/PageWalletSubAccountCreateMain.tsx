/*
 * Shows the form for creating an account and, once that has succeeded, a confirmation in its
 * place. The hook useCreateAccount supplies the form, the state of the agreement dialog and the
 * flag that switches between the two views, so this component only connects them to the controls.
 */
import { useContext } from 'react'
import { maximalAccountNameLength } from '../../../../contract/accountNames'
import { SUB_ACCOUNT_TYPE_OPTIONS } from '../../../../contract/enumerations'
import { UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useMessages } from '../../../locale/messages/MessagesContext'
import { AgreementDialog } from '../../../ui/controls/AgreementDialog'
import { DoneNextButtonWrapper } from '../../../ui/controls/DoneNextButtonWrapper'
import { CheckIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import { SubmitButton } from '../../../ui/controls/SubmitButton'
import { Form } from '../../../ui/forms/Form'
import { SelectField } from '../../../ui/forms/SelectField'
import { TextField } from '../../../ui/forms/TextField'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { useCreateAccount } from './useCreateAccount'

/**
 * Errors with these keys are tied to the name field, including ones that aren't about the name,
 * such as a reached account limit or a server error.
 */
const nameErrorKeys = [
  'accountName',
  'accountLimitExceededError',
  'isDuplicateAccountName',
  'unavailableFeature',
  'userUnverified',
  'serverError',
]

/** Opens another account, for money with a purpose of its own. */
function PageWalletSubAccountCreateMain() {
  const { address } = useContext(UserContext)
  const messages = useMessages()
  const { agreement, form, isCreated } = useCreateAccount()
  // This return must stay below the hooks, because React needs the same hooks to run in every
  // render.
  if (isCreated) {
    return (
      <MessagePanel isResult icon={<CheckIcon />} actions={<DoneNextButtonWrapper />}>
        <FormattedMessage id="Account_Created" />
      </MessagePanel>
    )
  }
  // The dialog stands beside the form rather than inside it. It also needs the user's country
  // code. An account type without a text gets an empty label.
  return (
    <>
      <Form
        form={form}
        actions={
          <SubmitButton>
            <FormattedMessage id="global.Create_Account" />
          </SubmitButton>
        }
      >
        <SelectField
          {...form.field('accountType')}
          label="global.Account_Type"
          options={SUB_ACCOUNT_TYPE_OPTIONS.map((type) => ({
            value: type,
            label: messages.textOr(`constants_subAccountType_${type}`, ''),
          }))}
        />
        <TextField
          {...form.field('accountName', { errorKeys: nameErrorKeys })}
          autoFocus
          label="global.Account_Name"
          maxLength={maximalAccountNameLength}
        />
      </Form>
      <AgreementDialog {...agreement} countryCode={address.countryCode} />
    </>
  )
}

export default withPageDefaults()(PageWalletSubAccountCreateMain)
