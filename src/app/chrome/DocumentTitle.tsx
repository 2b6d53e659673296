import { useContext } from 'react'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import type { PageDefinition } from '../../ui/pages/PageDefinition'
import { UserContext } from '../contexts/contexts'

/** The message id of a page's title, which may depend on the user. */
export const useTitleId = ({ title }: PageDefinition) => {
  const user = useContext(UserContext)
  return typeof title === 'function' ? title(user) : title
}

export function DocumentTitle({ page }: { readonly page: PageDefinition }) {
  const formatMessage = useFormatMessage()
  const titleId = useTitleId(page)
  return titleId === null ? null : (
    <title>{formatMessage('pageTitle', { title: formatMessage(titleId) })}</title>
  )
}
