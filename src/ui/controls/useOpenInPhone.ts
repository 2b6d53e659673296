import type { MouseEvent } from 'react'
import { shell } from '../../core/services/shell'
import { useFormatMessage } from '../../locale/messages/MessagesContext'

/**
 * Opens links to other websites in a browser of their own. Inside the phone app they would replace the wallet, and the
 * user would lose everything that was typed.
 */
export const useOpenInPhone = () => {
  const formatMessage = useFormatMessage()
  return (event: MouseEvent<HTMLAnchorElement>) => {
    const href = event.currentTarget.getAttribute('href') ?? ''
    if (!shell || !/^https?:/.test(href)) return
    event.preventDefault()
    shell.openBrowser(href, { closeLabel: formatMessage('global.Close') })
  }
}
