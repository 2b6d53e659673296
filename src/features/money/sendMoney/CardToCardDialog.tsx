import type { MessageId } from '../../../../contract/MessageId'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { CancelButton } from '../../../ui/controls/CancelButton'
import { MessageDialog } from '../../../ui/controls/MessageDialog'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { pageDashboardTransactionsAllRoute } from '../../../ui/pages/dashboardRoutes'
import { useLocation } from '../../../ui/pages/router'
import type { CardNote } from './useSendMoney'

const texts: Readonly<Record<CardNote, MessageId>> = {
  cardToCard: 'Card_To_Card_Transfer_Info_Modal_Body_Text',
  cardToCardOnly: 'fallback_cardtocard_modal',
}

interface Props {
  readonly note: CardNote | null
  readonly onConfirm: () => void
}

/** Tells users who pay by card that the money goes to the other person's card. */
export function CardToCardDialog({ note, onConfirm }: Props) {
  const [, navigate] = useLocation()
  if (note === null) return null
  const cancel = () => navigate(pageDashboardTransactionsAllRoute, { replace: true })
  return (
    <MessageDialog
      open
      onBack={cancel}
      titleId="Card_To_Card_Transfer"
      text={<FormattedMessage id={texts[note]} />}
      actions={
        <>
          <CancelButton onClick={cancel} />
          <StepperNextButton onClick={onConfirm} />
        </>
      }
    />
  )
}
