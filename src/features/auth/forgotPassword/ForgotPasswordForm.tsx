import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import type { MessageId } from '../../../../contract/MessageId'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { HandleText } from '../../../ui/controls/HandleText'
import { MailIcon, MobileIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import { SubmitButton } from '../../../ui/controls/SubmitButton'
import { Form } from '../../../ui/forms/Form'
import type { Form as FormModel } from '../../../ui/forms/useForm'
import type { Path } from '../../../ui/pages/Path'
import { useSubmitting } from '../../../ui/pages/VisitContext'
import type { ForgotPasswordValues } from './validateForgotPassword'

interface Props {
  readonly form: FormModel<ForgotPasswordValues>
  readonly introId: MessageId
  readonly children: ReactNode
  /** The page that asks for a phone number instead of an e-mail address, or the other way round. */
  readonly other: { readonly to: Path; readonly textId: MessageId }
}

export const ForgotPasswordForm = ({ children, form, introId, other }: Props) => (
  <>
    <Typography sx={{ mb: 3 }}>
      <FormattedMessage id={introId} />
    </Typography>
    <Form
      form={form}
      actions={
        <>
          <SubmitButton>
            <FormattedMessage id="global.Send" />
          </SubmitButton>
          <ButtonLink
            disabled={useSubmitting()}
            fullWidth
            replace
            size="large"
            to={other.to}
            variant="outlined"
          >
            <FormattedMessage id={other.textId} />
          </ButtonLink>
        </>
      }
    >
      {children}
    </Form>
  </>
)

interface SentProps {
  /** The e-mail address or phone number. */
  readonly to: string
  readonly nextRoute: Path
}

export const InstructionsSent = ({ nextRoute, to }: SentProps) => (
  <MessagePanel
    isResult
    icon={to.includes('@') ? <MailIcon /> : <MobileIcon fontSize="large" />}
    actions={
      <ButtonLink to={nextRoute} variant="contained">
        <FormattedMessage id="global.OK" />
      </ButtonLink>
    }
  >
    <FormattedMessage
      id="global.We_sent_password_reset_instructions_to_Email"
      values={{
        email: (
          <strong>
            <HandleText handle={to} />
          </strong>
        ),
      }}
    />
  </MessagePanel>
)
