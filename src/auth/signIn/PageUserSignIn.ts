/*
 * Describes the sign-in page through named exports, which serve as the fields that other pages
 * give in an object.
 */
import { pageUserSignInRoute } from '../authRoutes'

export { SignInAppBarContactButton as AppBarIconElementRight } from './SignInAppBarContactButton'
export { SignInAppBarLogo as AppBarIconElementLeft } from './SignInAppBarLogo'

export const route = pageUserSignInRoute
export const title = 'Welcome_Back'
export const importMain = () => import('./PageUserSignInMain')
export const textsNeeded = 'start'
