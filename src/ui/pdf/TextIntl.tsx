import type { ComponentProps } from 'react'
import type { MessageId } from '../../../contract/MessageId'
import type { MessageValues } from '../../locale/messages/Messages'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { PdfText } from './PdfText'

interface Props extends Omit<ComponentProps<typeof PdfText>, 'children' | 'id'> {
  readonly id: MessageId
  readonly values?: MessageValues<string | number | boolean>
}

export const TextIntl = ({ id, values, ...rest }: Props) => (
  <PdfText {...rest}>{useFormatMessage()(id, values)}</PdfText>
)
