export const route = '/oauth/grant/implicit'
export const title = 'Grant_OAuth_Permissions_Title'
export const importMain = () => import('./PageUserOAuthGrantImplicitMain')
