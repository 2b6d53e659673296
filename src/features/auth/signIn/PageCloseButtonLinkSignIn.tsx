import { PageCloseButtonLink } from '../../../ui/controls/PageCloseButtonLink'

export const PageCloseButtonLinkSignIn = () => <PageCloseButtonLink to="/user/sign-in" />
