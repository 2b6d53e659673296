interface LocaleSources {
  readonly userLocales?: readonly string[]
  readonly requestLocales?: readonly string[]
  readonly navigatorLocales?: readonly string[]
}

/** Writes locales as the value of an Accept-Language header, such as "fr-CA; q=1,en-US; q=0.98". */
export const acceptLanguageFromLocales = ({
  userLocales = [],
  requestLocales = [],
  navigatorLocales = [],
}: LocaleSources): string =>
  [...new Set([...userLocales, ...requestLocales, ...navigatorLocales])]
    // The weights go down in steps of 0.02, so the 51st would be 0, which means "not wanted".
    .slice(0, 50)
    .map((tag, index) => `${tag}; q=${(100 - 2 * index) / 100}`)
    .join(',')
