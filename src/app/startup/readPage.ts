import type { PageConfig } from '../../../contract/pageConfig'

declare global {
  /** Stands in the page before the client's script. */
  var DATA: {
    readonly page: PageConfig
    /** What the page has asked the API host for by itself. */
    asked?: { readonly address: string; readonly answer: Promise<Response> }
  }
}

/** The page's configuration with the browser's languages in it. */
export const readPage = (): PageConfig => {
  const { page } = globalThis.DATA
  const locales = navigator.language ? [navigator.language] : [...navigator.languages]
  return { ...page, navigator: { locales } }
}
