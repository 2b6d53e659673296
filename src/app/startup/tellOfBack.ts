import type { AppEvents } from '../../core/services/AppEvent'
import { screenGoesOnIfLeft } from '../../ui/pages/VisitState'

/**
 * The browser's own Back can't be closed as the other ways out are: whoever takes it hears that what was sent goes on.
 * Begins before the router listens, which ends the visit at once.
 */
export const tellOfBack = (events: AppEvents) =>
  addEventListener('popstate', () => {
    if (screenGoesOnIfLeft()) events.next({ name: 'page.left.unanswered' })
  })
