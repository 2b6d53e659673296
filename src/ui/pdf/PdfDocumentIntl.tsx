import type { MessageId } from '../../../contract/MessageId'
import type { Messages, MessageValues } from '../../locale/messages/Messages'
import { MessagesContext } from '../../locale/messages/MessagesContext'
import { PdfDocument, type PdfDocumentProps } from './PdfDocument'

interface Props extends PdfDocumentProps {
  /** In the reader's language, which may differ from that of the screen. */
  readonly messages: Messages
  readonly isTolvanaLicensee?: boolean
  readonly titleID: MessageId
  readonly titleValues?: MessageValues<string | number>
}

/** A document in the reader's language. Its author is the edition's company. */
export const PdfDocumentIntl = ({
  isTolvanaLicensee = false,
  messages,
  titleID,
  titleValues,
  ...rest
}: Props) => (
  <MessagesContext value={messages}>
    <PdfDocument
      author={String(messages.format('global.App_Name_Long', { isTolvanaLicensee }))}
      language={messages.locale}
      title={String(messages.format(titleID, titleValues))}
      {...rest}
    />
  </MessagesContext>
)
