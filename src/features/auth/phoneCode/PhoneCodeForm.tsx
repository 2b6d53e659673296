/*
 * Lays out what `usePhoneCode` returns as a form: the code field, the submit button and the button
 * that requests another code, which is disabled during a submit. Only `form` and `resend` are
 * taken from the hook, so a page that needs a code sent on opening must call `sendFirst` itself.
 */
import type { ReactNode } from 'react'
import type { WholeNumber } from '../../../../contract/phoneNumbers'
import { SubmitButton } from '../../../ui/controls/SubmitButton'
import { Form } from '../../../ui/forms/Form'
import { useSubmitting } from '../../../ui/pages/VisitContext'
import { PhoneCodeField, phoneCodeErrorKeys, ResendCodeButton } from './PhoneCodeField'
import type { usePhoneCode } from './usePhoneCode'

interface Props extends Pick<ReturnType<typeof usePhoneCode>, 'form' | 'resend'> {
  /** The number to which the code was sent. */
  readonly phone: WholeNumber
  readonly intro?: ReactNode
}

/** A page's form for the code from a text message. */
export const PhoneCodeForm = ({ form, intro, phone, resend }: Props) => (
  <Form
    form={form}
    actions={
      <>
        <SubmitButton />
        <ResendCodeButton disabled={useSubmitting()} onClick={() => void resend()} />
      </>
    }
  >
    <PhoneCodeField {...form.field('code', { errorKeys: phoneCodeErrorKeys })} intro={intro} phone={phone} />
  </Form>
)
