/*
 * Explains a failed cash pick-up from the error kept in the browser's history state. The first
 * element of the error's path selects the text, and the dialog is open while a text is found.
 * Cancel wipes the state, OK goes back to the withdrawal form in the same currency.
 */
import { useHistoryState } from 'wouter/use-browser-location'
import type { AccountTransaction } from '../../../contract/records'
import type { ErrorDetails } from '../../../contract/ValidatedError'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { MessageDialog } from '../../ui/controls/MessageDialog'
import { useLocation } from '../../ui/pages/router'
import { expressRouteReverse } from '../../ui/pages/routes'
import { pickUpFailures } from '../cash/pickUpFailures'

interface Props {
  readonly transaction: AccountTransaction
}

/** Says above the receipt why its cash pick-up was cancelled, and offers another try. */
export function WithdrawalFailureDialog({ transaction: { currencyCode } }: Props) {
  const [, navigate] = useLocation()
  // The history state outlives a reload, so the dialog comes back until it is cleared.
  const error = useHistoryState<ErrorDetails | null>()
  // An error with an unknown path opens nothing, just like no error.
  const textId = pickUpFailures[error?.path?.[0] ?? '']
  const formRoute = '/wallet/withdraw/currency/:currencyCode/general'
  // Cancel calls replaceState without an address, so the page stays; wouter announces the change,
  // the hook reads null and the dialog closes.
  return (
    <MessageDialog
      open={textId !== undefined}
      titleId="Withdrawal_Transaction_Failure"
      text={textId && <FormattedMessage id={textId} />}
      actions={
        <>
          <Button onClick={() => history.replaceState(null, '')}>
            <FormattedMessage id="global.Cancel" />
          </Button>
          <Button
            autoFocus
            onClick={() => navigate(expressRouteReverse(formRoute, { currencyCode }), { replace: true })}
          >
            <FormattedMessage id="global.OK" />
          </Button>
        </>
      }
    />
  )
}
