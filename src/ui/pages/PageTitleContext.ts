import { createContext } from 'react'
import type { MessageId } from '../../../contract/MessageId'

/** The message id of the current page's title; null for a page without one. */
export const PageTitleContext = createContext<MessageId | null>(null)
