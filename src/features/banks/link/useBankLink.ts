import { useContext, useState } from 'react'
import { BANK_ACCOUNT_TYPE } from '../../../../contract/enumerations'
import { EventsContext, UserContext } from '../../../core/contexts/contexts'
import { publish } from '../../../core/services/AppEvent'
import { useAgreedForm } from '../../../ui/forms/useAgreedForm'
import { type BankNumbers, findBank, type LinkRequest, linkBank } from './bankLinkCalls'

/** Links a bank account by its numbers, after the user has agreed to two trial deposits. */
export function useBankLink() {
  const events = useContext(EventsContext)
  const { id: userId } = useContext(UserContext)
  const [bankName, setBankName] = useState('')
  const [isLinked, setIsLinked] = useState(false)

  const agreedForm = useAgreedForm<BankNumbers, LinkRequest>({
    name: 'wallet.account.link',
    values: {
      accountNumber: '',
      accountType: BANK_ACCOUNT_TYPE.CHECKING,
      confirmAccountNumber: '',
      routingNum: '',
    },
    validate: async (numbers) =>
      (await import('./bankLinkSchema')).validateWalletAccountLink({ ...numbers, userId }),
    prepare: async ({ routingNum }) => {
      const outcome = await findBank(routingNum)
      if (outcome.kind === 'done') setBankName(outcome.value)
      return outcome
    },
    submit: async (bank, requestID) => {
      const outcome = await linkBank({ ...bank, customerName: bankName }, requestID)
      if (outcome.kind !== 'done') return outcome
      await publish(events, { name: 'wallet.banks.add.success', data: outcome.value })
      setIsLinked(true)
      return undefined
    },
  })
  return { ...agreedForm, bankName, isLinked }
}
