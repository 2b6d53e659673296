import { useContext, useState } from 'react'
import { SUB_ACCOUNT_TYPE, TRANS_SUB_TYPE } from '../../../../contract/enumerations'
import { UserContext } from '../../../core/contexts/contexts'
import { useSwitchAccount } from '../../accounts/useSwitchAccount'
import type { Recipient } from '../../contacts/find/Recipient'
import { userHasDebitActive } from '../flow/userHasDebitActive'
import { useRecipientAmount } from '../recipient/useRecipientAmount'
import { cancelTransfer, initiateTransfer } from './transferCalls'

/** What the user must read before a transfer from card to card: chosen by the user, or required by the host. */
export type CardNote = 'cardToCard' | 'cardToCardOnly'

/** The form that creates a transfer. */
export function useSendMoney(recipient: Recipient, userHandle: string) {
  const switchAccount = useSwitchAccount()
  const user = useContext(UserContext)
  const [cardNote, setCardNote] = useState<CardNote | null>(null)
  const [hasReadCardNote, setHasReadCardNote] = useState(false)
  const isFromCard = userHasDebitActive(user)

  /** The host requires that the money comes from the debit card. The user reads why, and sends the transfer again. */
  const switchToCard = async () => {
    const card = user.accounts.find(
      ({ accountTypeID, isDebit }) => isDebit && accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD,
    )
    if (!card) return false
    if (await switchAccount(card.accountID)) setCardNote('cardToCardOnly')
    else form.handleValidationError(null)
    return true
  }

  const { disallowed, form } = useRecipientAmount({
    name: 'wallet.send-money',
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
    onRefusal: (key) => key === 'promptDebitToDebit' && switchToCard(),
  })

  /** Users who pay by card first read, once, that the money goes to the other person's card. */
  const submit = async () => {
    const mustReadCardNote = isFromCard && !hasReadCardNote && cardNote === null
    setCardNote(mustReadCardNote ? 'cardToCard' : null)
    if (isFromCard) setHasReadCardNote(true)
    if (!mustReadCardNote) await form.submit()
  }
  return { cardNote, disallowed, form: { ...form, submit }, isFromCard }
}
