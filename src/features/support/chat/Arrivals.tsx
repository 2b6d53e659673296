import Box from '@mui/material/Box'
import { type ReactNode, useState } from 'react'
import { visuallyHidden } from '../../../ui/layout/visuallyHidden'
import type { ChatMessage } from './ChatService'

interface Props {
  readonly messages: readonly ChatMessage[]
  readonly ownID: string
  readonly children: (message: ChatMessage) => ReactNode
}

/**
 * Makes screen readers read out new messages from others while the conversation is open. The list itself can't be the
 * log, because it renders its rows again whenever the user scrolls.
 */
export function Arrivals({ children, messages, ownID }: Props) {
  const last = messages.at(-1)
  const [known] = useState(last?.index ?? -1)
  return (
    <Box role="log" sx={visuallyHidden}>
      {last && last.index > known && last.authorID !== ownID && <p key={last.index}>{children(last)}</p>}
    </Box>
  )
}
