/*
 * Shows the notice that useSendMoney raised, as an open dialog, or nothing when there is none.
 * Card notices can be confirmed, which submits the transfer again; prohibitions can only be
 * closed. Closing or cancelling leaves the flow for the list of transactions.
 */
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { Button } from '../../ui/controls/Button'
import { LinkText } from '../../ui/controls/LinkText'
import { MessageDialog } from '../../ui/controls/MessageDialog'
import { StepperNextButton } from '../../ui/controls/StepperNextButton'
import { pageDashboardTransactionsAllRoute } from '../../ui/pages/dashboardRoutes'
import { useLocation } from '../../ui/pages/router'
import type { SendMoneyNotice } from './useSendMoney'

/**
 * One entry for each SendMoneyNotice, or the lookup below fails to compile. The literal types also
 * let the compiler check the title comparison that tells prohibitions from card notes.
 */
const texts = {
  cardToCard: { title: 'Card_To_Card_Transfer', body: 'Card_To_Card_Transfer_Info_Modal_Body_Text' },
  cardToCardOnly: { title: 'Card_To_Card_Transfer', body: 'fallback_cardtocard_modal' },
  unlicensedState: { title: 'Transfer_Prohibited', body: 'Transfer_Prohibited_Body_Text' },
  unlicensedStateCounterparty: {
    title: 'Transfer_Prohibited',
    body: 'Transfer_Prohibited_Counterparty_Body_Text',
  },
} as const

interface Props {
  readonly notice: SendMoneyNotice | null
  /** Sends the money after all, where that is possible. */
  readonly onConfirm: () => void
}

export function SendMoneyNoticeDialog({ notice, onConfirm }: Props) {
  const formatMessage = useFormatMessage()
  const [, navigate] = useLocation()
  // Stands after the hooks, which have to run in the same order whether or not there is a notice.
  if (notice === null) return null

  const { body, title } = texts[notice]
  // Both unlicensed notices share this title, so 'unlicensedState' gives a lone Close button,
  // while 'cardToCard' gives Cancel and a button to go on.
  const isProhibited = title === 'Transfer_Prohibited'
  const supportEmail = formatMessage('Support_Email')
  const supportLink = <LinkText href={`mailto:${supportEmail}`}>{supportEmail}</LinkText>
  return (
    <MessageDialog
      open
      titleId={title}
      text={<FormattedMessage id={body} values={{ supportLink }} />}
      actions={
        <>
          <Button onClick={() => navigate(pageDashboardTransactionsAllRoute, { replace: true })}>
            <FormattedMessage id={isProhibited ? 'global.Close' : 'global.Cancel'} />
          </Button>
          {!isProhibited && <StepperNextButton onClick={onConfirm} />}
        </>
      }
    />
  )
}
