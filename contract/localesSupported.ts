/** The locales that every edition offers. Legal documents are looked up in this order. */
export const LOCALES_SUPPORTED: readonly string[] =
  'en en-AU en-BZ en-CA en-CB en-GB en-IN en-IE en-JM en-NZ en-PH en-ZA en-TT en-US es es-AR es-BO es-CL es-CO es-CR es-DO es-EC es-SV es-GT es-HN es-MX es-NI es-PA es-PY es-PE es-PR es-ES es-US es-UY es-VE fr fr-BE fr-CA fr-CH fr-FR fr-LU tl'.split(
    ' ',
  )
