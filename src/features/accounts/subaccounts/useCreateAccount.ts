import { useContext, useState } from 'react'
import { isSameAccountName } from '../../../../contract/accountNames'
import { oneKeyError } from '../../../../contract/ValidatedError'
import { EventsContext, UserContext } from '../../../core/contexts/contexts'
import { publish } from '../../../core/services/AppEvent'
import { useAgreedForm } from '../../../ui/forms/useAgreedForm'
import { accountDraft, type NewAccount } from './accountDraft'
import { type CreateRequest, createAccount } from './subaccountCalls'

/** Opens a new account after the user has agreed to its terms. */
export function useCreateAccount() {
  const events = useContext(EventsContext)
  const { accounts, id: userId } = useContext(UserContext)
  const [isCreated, setIsCreated] = useState(false)
  const [values] = useState(accountDraft.get)

  const agreedForm = useAgreedForm<NewAccount, CreateRequest>({
    name: 'wallet.subaccount.create',
    values,
    validate: async (account) =>
      (await import('./subaccountSchemas')).validateSubAccountCreate({ ...account, userId }),
    // Not part of the schema: after a lost answer the account may already exist, but the same call must still be
    // repeated.
    prepare: (account) => {
      if (accounts.some(({ accountName }) => isSameAccountName(accountName, account.accountName))) {
        return { kind: 'refused', error: oneKeyError('isDuplicateAccountName') }
      }
      accountDraft.set(account)
      return { kind: 'done', value: account }
    },
    submit: async (account, requestID) => {
      const outcome = await createAccount(account, requestID)
      if (outcome.kind !== 'done') return outcome
      accountDraft.drop()
      await publish(events, { name: 'wallet.subaccounts.add.success', data: outcome.value })
      setIsCreated(true)
      return undefined
    },
  })
  return { ...agreedForm, isCreated }
}
