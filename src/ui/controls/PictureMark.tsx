import Box from '@mui/material/Box'
import type { CheckIcon } from './icons'

interface Props {
  readonly Icon: typeof CheckIcon
  /** What the mark means, for screen readers. */
  readonly title: string
  readonly colour?: string
  readonly bgcolor: string
}

/** A mark on the corner of a row's picture. There it takes no space from the text. */
export const PictureMark = ({ bgcolor, colour = 'common.white', Icon, title }: Props) => (
  <Box
    sx={{
      position: 'absolute',
      right: -5,
      bottom: -4,
      display: 'grid',
      placeItems: 'center',
      width: 20,
      height: 20,
      borderRadius: '50%',
      boxSizing: 'border-box',
      color: colour,
      bgcolor,
      boxShadow: ({ palette }) => `0 0 0 2px ${palette.background.paper}`,
    }}
  >
    <Icon sx={{ fontSize: 14, '& path': { strokeWidth: 3 } }} titleAccess={title} />
  </Box>
)
