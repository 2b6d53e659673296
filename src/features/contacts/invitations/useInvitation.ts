import { useContext } from 'react'
import { errorKeyOf } from '../../../../contract/ValidatedError'
import { EventsContext, UserContext } from '../../../core/contexts/contexts'
import { useForm } from '../../../ui/forms/useForm'
import { pageDashboardTransactionsAllRoute } from '../../../ui/pages/dashboardRoutes'
import { useLocation } from '../../../ui/pages/router'
import { inviteByEmail } from './inviteByEmail'

/** The notice is seen before the page changes. */
const pauseMs = 450

/** Sends an invitation while the user goes on; a notice tells how it ended. */
export function useInvitation(email: string, onSend: () => void) {
  const events = useContext(EventsContext)
  const user = useContext(UserContext)
  const [, navigate] = useLocation()

  const send = async (to: string, requestID: string) => {
    const { href } = window.location
    const outcome = await inviteByEmail(user, to, requestID)
    const isLimited = outcome.kind === 'refused' && errorKeyOf(outcome.error) === 'rateLimitExceeded'
    events.next({
      name: 'user.invite.response',
      data: {
        handle: to,
        isInvited: outcome.kind === 'done',
        ...(isLimited && { failureMsg: 'Invite_Later' }),
      },
    })
    setTimeout(() => {
      // Whoever has begun something else meanwhile stays there.
      if (window.location.href === href) navigate(pageDashboardTransactionsAllRoute)
    }, pauseMs)
  }

  return useForm({
    name: 'sign-in',
    values: { email },
    validate: async (values) => (await import('./validateInviteHandle')).validateInviteHandle(values),
    submit: async (invitation, requestID) => {
      void send(invitation.email, requestID)
      onSend()
      return undefined
    },
  })
}
