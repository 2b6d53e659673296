import { shell } from '../../core/services/shell'

/** An iPhone's web view doesn't store the cookies of the API host by itself, so the app loads them every 5 seconds. */
export const injectIosCookies = async (baseUrl: string) => {
  if (!shell?.loadCookies || document.cookie) return
  await shell.ready
  setInterval(() => {
    shell?.loadCookies?.(`${baseUrl}/cookies`).catch(() => {})
  }, 5000)
}
