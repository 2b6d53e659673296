import { useContext } from 'react'
import { errorKeyOf } from '../../../../contract/ValidatedError'
import { EventsContext, UserContext } from '../../../core/contexts/contexts'
import { useForm } from '../../../ui/forms/useForm'
import { pageDashboardTransactionsAllRoute } from '../../../ui/pages/dashboardRoutes'
import { useLocation } from '../../../ui/pages/router'
import { inviteByEmail } from './inviteByEmail'

/** Lets the user see the notice before the page changes. */
const pauseMs = 450

/** Sends an invitation. A notice says whether this worked. */
export function useInvitation(email: string, onEnd: () => void) {
  const events = useContext(EventsContext)
  const user = useContext(UserContext)
  const [, navigate] = useLocation()

  return useForm({
    name: 'sign-in',
    values: { email },
    validate: async (values) => (await import('./validateInviteHandle')).validateInviteHandle(values),
    submit: async ({ email: handle }, requestID) => {
      const outcome = await inviteByEmail(user, handle, requestID)
      const isLimited = outcome.kind === 'refused' && errorKeyOf(outcome.error) === 'rateLimitExceeded'
      events.next({
        name: 'user.invite.response',
        data: {
          handle,
          isInvited: outcome.kind === 'done',
          ...(isLimited && { failureMsg: 'Invite_Later' }),
        },
      })
      onEnd()
      setTimeout(() => navigate(pageDashboardTransactionsAllRoute), pauseMs)
      return undefined
    },
  })
}
