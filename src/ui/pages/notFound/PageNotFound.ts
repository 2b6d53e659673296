export { PageBackButton as AppBarIconElementLeft } from '../../controls/PageBackButton'

export const title = 'global.Page_Not_Found'
export const importMain = () => import('./PageNotFoundMain')
export const textsNeeded = 'start'
