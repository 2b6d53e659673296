import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { Button } from '../../../ui/controls/Button'
import { LinkText } from '../../../ui/controls/LinkText'
import { MessageDialog } from '../../../ui/controls/MessageDialog'
import { pageDashboardTransactionsAllRoute } from '../../../ui/pages/dashboardRoutes'
import { useLocation } from '../../../ui/pages/router'

/** The host's refusals of transfers that the law forbids, each with its text. */
const texts = {
  unlicensedState: 'Transfer_Prohibited_Body_Text',
  unlicensedStateCounterparty: 'Transfer_Prohibited_Counterparty_Body_Text',
} as const

export type Disallowed = keyof typeof texts

export const isDisallowed = (key: string): key is Disallowed => key in texts

/** Says that the law forbids transfers between these two people. Closing it leaves the flow. */
export function TransferDisallowedDialog({ reason }: { readonly reason: Disallowed | null }) {
  const supportEmail = useFormatMessage()('Support_Email')
  const [, navigate] = useLocation()
  if (reason === null) return null

  const supportLink = <LinkText href={`mailto:${supportEmail}`}>{supportEmail}</LinkText>
  const leave = () => navigate(pageDashboardTransactionsAllRoute, { replace: true })
  return (
    <MessageDialog
      open
      onBack={leave}
      titleId="Transfer_Prohibited"
      text={<FormattedMessage id={texts[reason]} values={{ supportLink }} />}
      actions={
        <Button onClick={leave}>
          <FormattedMessage id="global.Close" />
        </Button>
      }
    />
  )
}
