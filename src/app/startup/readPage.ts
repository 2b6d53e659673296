import type { PageConfig } from '../../../contract/pageConfig'

declare global {
  /** Set in the page before the client's script runs. */
  var DATA: {
    readonly page: PageConfig
    /** The page's own early request for the user's record. */
    asked?: { readonly address: string; readonly answer: Promise<Response> }
  }
}

/** The page's configuration, with the browser's languages added. */
export const readPage = (): PageConfig => {
  const { page } = globalThis.DATA
  const locales = navigator.language ? [navigator.language] : [...navigator.languages]
  return { ...page, navigator: { locales } }
}
