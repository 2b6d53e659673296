/*
 * Explains a refused cash pick-up in a dialog and leads back to the withdrawal form. The reason is
 * read from the current history entry, so whoever navigates here has to put the refusal there. The
 * shared cash input is changed only if the chosen location is the cause.
 */
import { useContext } from 'react'
import type { AccountTransaction } from '../../../../contract/records'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { CancelButton } from '../../../ui/controls/CancelButton'
import { MessageDialog } from '../../../ui/controls/MessageDialog'
import { addToHistoryEntry, useHistoryEntry } from '../../../ui/pages/historyEntry'
import { useLocation } from '../../../ui/pages/router'
import { withdrawRoute } from '../../accounts/balances/currencyRoutes'
import { CashInput } from '../cash/CashInput'
import { pickUpFailures } from '../cash/pickUpFailures'

interface Props {
  readonly transaction: AccountTransaction
}

/** Says above the receipt why the cash pick-up was cancelled, and lets the user try again. */
export function WithdrawalFailureDialog({ transaction: { currencyCode } }: Props) {
  const [, navigate] = useLocation()
  const { refusal } = useHistoryEntry()
  const input = useContext(CashInput)
  // The first part of the refusal's path names the cause and selects the text.
  const key = refusal?.path[0] ?? ''
  const textId = pickUpFailures[key]
  const tryAgain = () => {
    // An inactive location would be refused again, so that choice is cleared. For other causes it
    // stays.
    if (key === 'inactiveLocation') input.setValues({ partnerReference: null })
    // Replaces the receipt in the history, so going back from the form does not lead to the failed
    // withdrawal.
    navigate(withdrawRoute(currencyCode), { replace: true })
  }
  // The dialog has no open state of its own. It closes by removing the refusal from the history
  // entry.
  const close = () => addToHistoryEntry({ refusal: undefined })
  return (
    <MessageDialog
      open={textId !== undefined}
      onBack={close}
      titleId="Withdrawal_Transaction_Failure"
      text={textId && <FormattedMessage id={textId} />}
      actions={
        <>
          <CancelButton onClick={close} />
          <Button autoFocus onClick={tryAgain}>
            <FormattedMessage id="global.OK" />
          </Button>
        </>
      }
    />
  )
}
