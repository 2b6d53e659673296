import type { VisitState } from '../../../ui/pages/VisitState'

/** Whether nobody needs finger or face any more: the user has gone on, or has just sent the password. */
export const isLate = (visit: VisitState) => visit.isLeft || visit.isSubmitting
