import latinExtended from '@fontsource-variable/manrope/files/manrope-latin-ext-wght-normal.woff2?url&no-inline'
import latin from '@fontsource-variable/manrope/files/manrope-latin-wght-normal.woff2?url&no-inline'

export const fontFamily = 'Manrope'

/** Starts to load the font before the first text is shown. */
export const loadFont = () => void new FontFace(fontFamily, `url(${latin})`).load().catch(() => {})

const face = (file: string, range: string) =>
  `@font-face{font-family:${fontFamily};font-display:swap;font-weight:200 800;src:url(${file}) format("woff2");unicode-range:${range}}`

/** English, Spanish, French and Filipino need only the first file. "₱" and rarer letters need the second one. */
export const fontFaces = [
  face(
    latin,
    'U+0000-00FF,U+0131,U+0152-0153,U+02BB-02BC,U+02C6,U+02DA,U+02DC,U+2000-206F,U+20AC,U+2122,U+2191,U+2193,U+2212,U+2215,U+FEFF,U+FFFD',
  ),
  face(latinExtended, 'U+0100-0130,U+0132-0151,U+0154-02BA,U+1E00-1E9F,U+1EF2-1EFF,U+20A0-20AB,U+20AD-20C0'),
].join('')
