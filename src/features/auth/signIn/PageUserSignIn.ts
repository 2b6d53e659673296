export { SignInAppBarContactButton as AppBarIconElementRight } from './SignInAppBarContactButton'
export { SignInAppBarLogo as AppBarIconElementLeft } from './SignInAppBarLogo'
export { SignInTitle as AppBarTitle } from './SignInTitle'

export const route = '/user/sign-in'
export const title = 'Welcome_Back'
export const importMain = () => import('./PageUserSignInMain')
export const textsNeeded = 'start'
