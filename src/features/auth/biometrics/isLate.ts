import type { VisitState } from '../../../ui/pages/VisitState'

/** Whether a fingerprint or face is no longer needed: the user has left the page, or has just sent the password. */
export const isLate = (visit: VisitState) => visit.isLeft || visit.isSubmitting
