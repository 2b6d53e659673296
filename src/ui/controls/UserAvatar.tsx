import Avatar, { type AvatarProps } from '@mui/material/Avatar'
import { useTheme } from '@mui/material/styles'
import { contrastTextColor, generateColorPalette, hashOf } from './avatarColours'
import { PersonIcon } from './icons'

interface Props {
  readonly firstName?: string
  readonly photo?: string | null
  /** In px. */
  readonly size?: number
  readonly sx?: AvatarProps['sx']
}

/** A person's photo, else the first letter of the name on a colour of the edition that stays the person's own. */
export function UserAvatar({ firstName, photo, size = 40, sx }: Props) {
  const { palette } = useTheme()
  const colours = generateColorPalette(palette.secondary.secondary ?? palette.secondary.main)
  const colour = colours[hashOf(firstName ?? '?') % colours.length] ?? { h: 0, s: 0, l: 85 }
  return (
    <Avatar
      alt=""
      src={photo || undefined}
      sx={[
        {
          width: size,
          height: size,
          color: contrastTextColor(colour),
          bgcolor: `hsl(${colour.h}, ${colour.s}%, ${colour.l}%)`,
          fontSize: size * 0.45,
          fontWeight: 600,
        },
        ...(Array.isArray(sx) ? sx : [sx]),
      ]}
    >
      {[...(firstName ?? '?')][0]?.toLocaleUpperCase() ?? <PersonIcon sx={{ fontSize: size * 0.6 }} />}
    </Avatar>
  )
}
