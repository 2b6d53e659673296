import { useContext, useState } from 'react'
import { SUB_ACCOUNT_TYPE, TRANS_SUB_TYPE } from '../../../contract/enumerations'
import { useSwitchAccount } from '../../accounts/useSwitchAccount'
import { UserContext } from '../../app/contexts/contexts'
import type { Recipient } from '../../contacts/find/Recipient'
import { useMoneyCall } from '../flow/useMoneyCall'
import { userHasDebitActive } from '../flow/userHasDebitActive'
import { cancelTransfer, initiateTransfer } from './transferCalls'

/** What stands in the way of a transfer, or has to be read before it. */
export type SendMoneyNotice =
  'cardToCard' | 'cardToCardOnly' | 'unlicensedState' | 'unlicensedStateCounterparty'

/** Creates a transfer to the recipient whom the flow knows. */
export function useSendMoney(recipient: Recipient, userHandle: string) {
  const switchAccount = useSwitchAccount()
  const user = useContext(UserContext)
  const [notice, setNotice] = useState<SendMoneyNotice | null>(null)
  const [hasReadCardNote, setHasReadCardNote] = useState(false)
  const isFromCard = userHasDebitActive(user)

  /** The host wants the money to come from the debit card: the user reads why, and sends again. */
  const switchToCard = async () => {
    const card = user.accounts.find(
      ({ accountTypeID, isDebit }) => isDebit && accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD,
    )
    if (!card) return false
    if (await switchAccount(card.accountID)) setNotice('cardToCardOnly')
    else form.handleValidationError(null)
    return true
  }

  const form = useMoneyCall({
    name: 'wallet.send-money',
    action: 'initiate',
    values: { amount: '', currencyCode: isFromCard ? 'USD' : user.currency, message: '' },
    validate: async ({ amount, currencyCode, message }) => {
      const { validateSendMoney } = await import('./validateSendMoney')
      return validateSendMoney({
        accountID: user.activeAccount.accountID,
        ...(amount !== '' && { amount: Number(amount) }),
        currencyCode,
        fromUserId: user.id,
        message: message.trim(),
        toUserHandle: userHandle,
        toUserId: recipient.userID,
        ...(isFromCard && { subType: TRANS_SUB_TYPE.DEBIT_TO_DEBIT_TRANSFER }),
      })
    },
    send: initiateTransfer,
    callOff: cancelTransfer,
    onRefusal: (key) => {
      if (key === 'promptDebitToDebit') return switchToCard()
      if (key !== 'unlicensedState' && key !== 'unlicensedStateCounterparty') return false
      setNotice(key)
      return true
    },
    offersRetry: true,
  })

  /** Whoever pays by card reads once that the money goes to the other one's card. */
  const submit = async () => {
    const mustReadCardNote = isFromCard && !hasReadCardNote && notice === null
    setNotice(mustReadCardNote ? 'cardToCard' : null)
    setHasReadCardNote(true)
    if (!mustReadCardNote) await form.submit()
  }
  return { form: { ...form, submit }, isFromCard, notice }
}
