import type { PageConfig } from '../../../contract/pageConfig'
import type { User } from '../../../contract/records'
import { acceptLanguageFromLocales } from './acceptLanguageFromLocales'
import { negotiateLocale } from './negotiateLocale'

type LocaleUser = Pick<User, 'localesPreferred'>

/**
 * The user's languages in order of preference: those that the user has chosen, or else those of the page's request and
 * of the browser.
 */
export const resolveUserLocales = ({ localesPreferred }: LocaleUser, page: PageConfig): string =>
  localesPreferred.length > 0
    ? acceptLanguageFromLocales({ userLocales: localesPreferred })
    : acceptLanguageFromLocales({
        requestLocales: page.request?.locales,
        navigatorLocales: page.navigator?.locales,
      })

/** The locale of the user's screens. */
export const resolveUserLocale = (user: LocaleUser, page: PageConfig): string =>
  negotiateLocale({
    localesPreferred: resolveUserLocales(user, page),
    localesSupported: page.localesSupported ?? [],
  })
