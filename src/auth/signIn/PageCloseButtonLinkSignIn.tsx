/*
 * Closes a page by leading to the sign-in page.
 */
import { PageCloseButtonLink } from '../../ui/controls/PageCloseButtonLink'
import { pageUserSignInRoute } from '../authRoutes'

export const PageCloseButtonLinkSignIn = () => <PageCloseButtonLink to={pageUserSignInRoute} />
