import { createContext } from 'react'
import type { MessageId } from '../../../contract/MessageId'

/** The title of the current page, or null if it has none. */
export const PageTitleContext = createContext<MessageId | null>(null)
