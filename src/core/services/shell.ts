import type { Shell } from '../../../contract/Shell'

/** The phone's services; absent in a browser. */
export const { shell } = globalThis as { shell?: Shell }

/** The phone platform inside the phone shell, else false. */
export const isPhoneShell = shell?.platform ?? false
export const isAndroid = isPhoneShell === 'android'
export const isIos = isPhoneShell === 'ios'
export const isWeb = !shell
