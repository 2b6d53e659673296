import Box from '@mui/material/Box'
import { type ReactNode, useState } from 'react'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { visuallyHidden } from '../../../ui/layout/visuallyHidden'
import type { ChatMessage } from './ChatService'

interface Props {
  readonly messages: readonly ChatMessage[]
  readonly ownID: string
  /** Says that a message of the user can't be sent yet. */
  readonly lateNote: ReactNode
  readonly children: (message: ChatMessage) => ReactNode
}

/**
 * Makes screen readers read out new messages from others while the conversation is open, and whether the user's own were
 * sent. The list itself can't be the log, because it renders its rows again whenever the user scrolls.
 */
export function Arrivals({ children, lateNote, messages, ownID }: Props) {
  const last = messages.at(-1)
  const [known] = useState(last?.index ?? -1)
  return (
    <Box role="log" sx={visuallyHidden}>
      {last && last.index > known && (
        <p key={last.index}>
          {last.authorID === ownID ? <FormattedMessage id="Chat_Sent" /> : children(last)}
        </p>
      )}
      {lateNote && <p>{lateNote}</p>}
    </Box>
  )
}
