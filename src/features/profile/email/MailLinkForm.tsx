import { type ReactNode, useState } from 'react'
import { serverError } from '../../../../contract/ValidatedError'
import { outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { DonePanel } from '../../../ui/controls/DonePanel'
import { ErrorIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import { SubmitButton } from '../../../ui/controls/SubmitButton'
import { useForm } from '../../../ui/forms/useForm'
import { connectionFailed } from '../../../ui/forms/validationErrors'
import type { Path } from '../../../ui/pages/Path'

interface Props {
  readonly icon: ReactNode
  /** The question, or the reason why a new link is needed. */
  readonly children: ReactNode
  readonly buttonId: 'global.Send' | 'global.Resend'
  readonly email: string
  readonly userID: string | number
  readonly localesPreferred: string | readonly string[]
  /** The signed-in user owns the account. Only then does the answer say whether the e-mail was sent. */
  readonly isOwn?: boolean
  /** The page that OK opens. Home by default. */
  readonly to?: Path
}

interface Answer {
  readonly success?: boolean
}

/** Asks the host to send an e-mail with a link that verifies the address. */
export function MailLinkForm({
  buttonId,
  children,
  email,
  icon,
  isOwn,
  localesPreferred,
  to,
  userID,
}: Props) {
  const [isSent, setSent] = useState(false)
  const form = useForm({
    name: 'send-email-verification',
    values: {},
    unansweredError: connectionFailed,
    submit: async (_, requestID) => {
      const path = `${encodeURIComponent(userID)}/send-email-verification/${encodeURIComponent(email)}`
      const outcome = await outcomeOf<Answer>(
        request.post(`/server/user/${path}`).requestID(requestID).send({ localesPreferred }).timeout(5000),
      )
      if (outcome.kind !== 'done') return outcome
      if (isOwn && !outcome.value?.success) return { kind: 'refused', error: serverError }
      setSent(true)
      return undefined
    },
  })

  if (isSent) {
    return (
      <DonePanel {...(to && { to })}>
        <FormattedMessage id="global.Sent_an_email_to_Email" values={{ email: <strong>{email}</strong> }} />
      </DonePanel>
    )
  }
  const hasFailed = form.validationErrors.length > 0
  return (
    <form
      onSubmit={(event) => {
        event.preventDefault()
        void form.submit()
      }}
    >
      <MessagePanel
        icon={hasFailed ? <ErrorIcon /> : icon}
        actions={
          <SubmitButton>
            <FormattedMessage id={hasFailed ? 'global.Retry' : buttonId} />
          </SubmitButton>
        }
      >
        {hasFailed ? (
          <span role="alert">
            <FormattedMessage id="global.Failed_to_resend_verification_code" />
          </span>
        ) : (
          children
        )}
      </MessagePanel>
    </form>
  )
}
