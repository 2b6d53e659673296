import Box from '@mui/material/Box'
import type { SxProps, Theme } from '@mui/material/styles'
import { useEditionLogo } from './useEditionLogo'

/** The first shape of the edition's logo, huge and barely there, behind what stands on the edition's colour. */
export function LogoPiece({ sx }: { readonly sx: SxProps<Theme> }) {
  const logo = useEditionLogo()
  const style = [
    {
      position: 'absolute',
      fill: '#FFFFFF',
      opacity: 0.08,
      // A straight lower edge would cut through the words before it.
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
