import { type ComponentProps, useState } from 'react'
import type { CreateSignatureVariables } from '../../../../contract/generated/documents'
import type { MessageId } from '../../../../contract/MessageId'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { DonePanel } from '../../../ui/controls/DonePanel'
import { SubmitButton } from '../../../ui/controls/SubmitButton'
import { Form } from '../../../ui/forms/Form'
import { PictureField } from '../../../ui/forms/PictureField'
import { useForm } from '../../../ui/forms/useForm'
import { useSendDocument } from './useSendDocument'

interface Props {
  /** The NAME in the message ids of the form's errors. */
  readonly name: string
  readonly mutation: Parameters<typeof useSendDocument<Pick<CreateSignatureVariables, 'image'>>>[0]
  readonly label: ComponentProps<typeof PictureField>['label']
  readonly doneTextId: MessageId
}

/** Sends a single picture. */
export function PictureUploadForm({ doneTextId, ...props }: Props) {
  const [isSent, setSent] = useState(false)
  return isSent ? (
    <DonePanel>
      <FormattedMessage id={doneTextId} />
    </DonePanel>
  ) : (
    <UploadForm {...props} onSent={() => setSent(true)} />
  )
}

function UploadForm({ label, mutation, name, onSent }: Omit<Props, 'doneTextId'> & { onSent: () => void }) {
  const form = useForm({
    name,
    values: { image: '' },
    validate: async (values) => (await import('./validateDocumentImage')).validateDocumentImage(values),
    submit: useSendDocument(mutation, onSent),
  })
  return (
    <Form form={form} actions={<SubmitButton />}>
      <PictureField {...form.field('image', { checkOnLeave: true })} label={label} />
    </Form>
  )
}
