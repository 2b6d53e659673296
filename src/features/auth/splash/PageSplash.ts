/**
 * Describes the splash page; its content is loaded on demand.
 */
export const route = '/splash'
export const title = 'global.Welcome'
export const AppBar = null
export const importMain = () => import('./PageSplashMain')
