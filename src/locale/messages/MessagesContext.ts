import { createContext, useContext } from 'react'
import type { MessageId } from '../../../contract/MessageId'
import { Messages, type MessageValues } from './Messages'

export const MessagesContext = createContext(new Messages({ locale: 'en', texts: {}, appSettings: {} }))

export const useMessages = () => useContext(MessagesContext)

/** The locale in which the screen is shown. */
export const useLocale = () => useMessages().locale

/** The locale in which amounts and dates are written. */
export const useFormattingLocale = () => useMessages().formattingLocale

/** Returns plain texts, for places that can't contain elements. */
export const useFormatMessage = () => {
  const messages = useMessages()
  return (id: MessageId, values?: MessageValues<string | number | boolean>) =>
    String(messages.format(id, values))
}
