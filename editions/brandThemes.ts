import type { ColourSet, EditionMetadata } from '../contract/pageConfig.ts'

/** An edition's colours, on the black and the headings that all editions share. */
export const brandThemes = (primary: ColourSet, secondary: ColourSet): EditionMetadata['themes'] => ({
  light: {
    typography: { h6: { color: '#000000' } },
    palette: {
      common: { black: '#333333' },
      primary: { light: primary.main, ...primary },
      secondary,
    },
  },
})
