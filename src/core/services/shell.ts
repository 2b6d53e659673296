import type { Shell } from '../../../contract/Shell'

/** The phone's services. Undefined in a browser. */
export const { shell } = globalThis as { shell?: Shell }

/** The platform in a phone app, false in a browser. */
export const isPhoneShell = shell?.platform ?? false
export const isAndroid = isPhoneShell === 'android'
export const isIos = isPhoneShell === 'ios'
export const isWeb = !shell
