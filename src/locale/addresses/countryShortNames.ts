/** What people call a country for short, in all languages, without points and spaces. */
export const countryShortNames: Readonly<Record<string, readonly string[]>> = {
  AE: ['UAE', 'EAU'],
  GB: ['UK', 'RU'],
  SA: ['KSA'],
  US: ['USA', 'EUA', 'EEUU', 'EU', 'America', 'Amerika'],
}
