import type { ColourSet, EditionMetadata } from '../contract/pageConfig.ts'

/** An edition's own colours, together with those that all editions share. */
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
