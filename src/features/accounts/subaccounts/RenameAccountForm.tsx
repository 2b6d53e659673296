import { useContext } from 'react'
import { isSameAccountName, maximalAccountNameLength } from '../../../../contract/accountNames'
import type { UserAccount } from '../../../../contract/records'
import { EventsContext, UserContext } from '../../../core/contexts/contexts'
import { publish } from '../../../core/services/AppEvent'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { SubmitButton } from '../../../ui/controls/SubmitButton'
import { Form } from '../../../ui/forms/Form'
import { TextField } from '../../../ui/forms/TextField'
import { useForm } from '../../../ui/forms/useForm'
import { type RenameRequest, renameAccount } from './subaccountCalls'

interface Props {
  readonly account: UserAccount
  /** Called when the account has its new name, or when it keeps the old one. */
  readonly onDone: () => void
}

export function RenameAccountForm({ account, onDone }: Props) {
  const { accountID } = account
  const events = useContext(EventsContext)
  const { accounts, id: userId } = useContext(UserContext)

  const form = useForm<Pick<UserAccount, 'accountName'>, RenameRequest>({
    name: 'wallet.subaccounts.update',
    values: { accountName: account.accountName },
    validate: async ({ accountName }) => {
      const isDuplicateAccountName = accounts.some(
        (other) => other.accountID !== accountID && isSameAccountName(other.accountName, accountName),
      )
      const { validateSubAccountUpdate } = await import('./subaccountSchemas')
      return validateSubAccountUpdate({ accountID, accountName, isDuplicateAccountName, userId })
    },
    submit: async (renaming, requestID) => {
      if (!isSameAccountName(account.accountName, renaming.accountName)) {
        const outcome = await renameAccount(renaming, requestID)
        if (outcome.kind !== 'done') return outcome
        await publish(events, { name: 'wallet.subaccounts.update.success', data: outcome.value })
      }
      onDone()
      return undefined
    },
  })
  return (
    <Form
      form={form}
      actions={
        <SubmitButton>
          <FormattedMessage id="global.Save" />
        </SubmitButton>
      }
    >
      <TextField
        {...form.field('accountName', {
          errorKeys: ['accountName', 'isDuplicateAccountName', 'serverError'],
        })}
        autoFocus
        label="global.Account_Name"
        maxLength={maximalAccountNameLength}
      />
    </Form>
  )
}
