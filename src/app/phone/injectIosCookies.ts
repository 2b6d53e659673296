import { shell } from '../../core/services/shell'

/** The web view of an iPhone keeps no cookies of the API host by itself, so the app fetches them again and again. */
export const injectIosCookies = async (baseUrl: string) => {
  if (!shell?.loadCookies || document.cookie) return
  await shell.ready
  setInterval(() => {
    shell?.loadCookies?.(`${baseUrl}/cookies`).catch(() => {})
  }, 5000)
}
