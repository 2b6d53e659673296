/** The ways in and out, which lead to each other. */
export const pageUserSignInRoute = '/user/sign-in'
export const pageUserSignUpRoute = '/user/sign-up'
export const pageUserForgotPasswordRoute = '/user/forgot-password'
export const pageUserForgotPasswordPhoneRoute = '/user/forgot-password-phone'
/**
 * The onboarding pages write this path out again in their own list, so a change here has to be
 * made there too, or links would lead nowhere.
 */
export const pageOnboardingUserRoute = '/onboarding/user'
export const pageUserPinLockRoute = '/user/pin/lock'
export const pageUserSessionReactivateRoute = '/user/session/reactivate'
export const pageUserSettingsPasswordRoute = '/user/settings/password'
