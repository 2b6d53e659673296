import type { MouseEvent } from 'react'
import { shell } from '../../core/services/shell'
import { useFormatMessage } from '../../locale/messages/MessagesContext'

/** For links to the pages of others. In the phone app they would take the wallet's place, with all that was typed. */
export const useOpenInPhone = () => {
  const formatMessage = useFormatMessage()
  return (event: MouseEvent<HTMLAnchorElement>) => {
    const href = event.currentTarget.getAttribute('href') ?? ''
    if (!shell || !/^https?:/.test(href)) return
    event.preventDefault()
    shell.openBrowser(href, { closeLabel: formatMessage('global.Close') })
  }
}
