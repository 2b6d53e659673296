import { useContext } from 'react'
import { EventsContext, UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { HandleText } from '../../../ui/controls/HandleText'
import { MessageWithTwoButtons } from '../../../ui/controls/MessageWithTwoButtons'
import { useLocation } from '../../../ui/pages/router'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'

/** Shown instead of a page for visitors, if a link from an e-mail opens that page while a user is signed in. */
export const SignOutFirst = withPageDefaults({ userAuthentication: [true, 'NEEDS_PASSWORD_UPDATE'] })(() => {
  const events = useContext(EventsContext)
  const { name, profiles } = useContext(UserContext)
  const [, navigate] = useLocation()
  const { email, phone } = profiles.local
  const who = name.filter(Boolean).join(' ') || <HandleText handle={email.value || phone.value} />
  return (
    <MessageWithTwoButtons
      messageBody={<FormattedMessage id="Link_While_Signed_In" values={{ name: <strong>{who}</strong> }} />}
      labelId1="global.Cancel"
      onClick1={() => navigate('/dashboard', { replace: true })}
      labelId2="global.Sign_Out"
      // The page stays open, and then belongs to a visitor.
      onClick2={() => events.next({ name: 'user.sign-out.request', reason: 'asked' })}
    />
  )
})
