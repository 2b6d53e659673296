import { type ReactNode, useContext } from 'react'
import { LocalesContext } from '../../../core/contexts/contexts'
import { ErrorIcon } from '../../../ui/controls/icons'
import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { MailLinkForm } from './MailLinkForm'

/** Offers a new link in place of one that didn't work. The user is often not signed in. */
export function ResendLinkForm({ children }: { readonly children: ReactNode }) {
  const { email = '', userID = '' } = useRouteParams()
  const localesPreferred = useContext(LocalesContext)
  return (
    <MailLinkForm
      icon={<ErrorIcon />}
      buttonId="global.Resend"
      email={email}
      localesPreferred={localesPreferred}
      to="/"
      userID={userID}
    >
      {children}
    </MailLinkForm>
  )
}
