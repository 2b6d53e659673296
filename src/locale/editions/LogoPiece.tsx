import Box from '@mui/material/Box'
import type { SxProps, Theme } from '@mui/material/styles'
import { useEditionLogo } from './useEditionLogo'

/** The first shape of the edition's logo, large and very pale: a decoration for backgrounds in the edition's colour. */
export function LogoPiece({ sx }: { readonly sx: SxProps<Theme> }) {
  const logo = useEditionLogo()
  const style = [
    {
      position: 'absolute',
      fill: '#FFFFFF',
      opacity: 0.08,
      // Fades out towards the bottom, because a straight edge would be visible behind the text.
      maskImage: 'linear-gradient(#000 40%, transparent)',
      pointerEvents: 'none',
      displayPrint: 'none',
    },
    ...(Array.isArray(sx) ? sx : [sx]),
  ]
  return (
    <Box component="svg" aria-hidden viewBox={logo?.firstShape} sx={style}>
      <path d={logo?.paths[0]?.d} />
    </Box>
  )
}
