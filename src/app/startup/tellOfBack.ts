import type { AppEvents } from '../../core/services/AppEvent'
import { screenGoesOnIfLeft } from '../../ui/pages/VisitState'

/**
 * While a call is running, all ways to leave the page are closed except the browser's Back button. If the user presses
 * it, a notice says that the call goes on. Call this before the router starts to listen, because the router ends the
 * visit at once.
 */
export const tellOfBack = (events: AppEvents) =>
  addEventListener('popstate', () => {
    if (screenGoesOnIfLeft()) events.next({ name: 'page.left.unanswered' })
  })
