import { useSubmitting } from '../pages/VisitContext'
import { PageExitButton } from './PageExitButton'

/** Keeps the user on the page while its form is being sent. */
export const PageBackButtonSubmitAware = () => <PageExitButton look="back" disabled={useSubmitting()} />
