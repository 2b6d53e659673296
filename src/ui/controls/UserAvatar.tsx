import Avatar, { type AvatarProps } from '@mui/material/Avatar'
import { useTheme } from '@mui/material/styles'
import { PersonIcon } from './icons'

interface Props {
  readonly firstName?: string
  readonly photo?: string | null
  /** In px. */
  readonly size?: number
  readonly sx?: AvatarProps['sx']
}

/** A person's photo. If there is none, the first letter of the name on a colour of the edition. */
export function UserAvatar({ firstName = '?', photo, size = 44, sx }: Props) {
  const { palette } = useTheme()
  const background = palette.secondary.secondary ?? palette.secondary.main
  return (
    <Avatar
      // The name is always beside it.
      aria-hidden
      alt=""
      src={photo || undefined}
      sx={[
        {
          width: size,
          height: size,
          color: palette.getContrastText(background),
          bgcolor: background,
          fontSize: size * 0.42,
          fontWeight: 800,
        },
        ...(Array.isArray(sx) ? sx : [sx]),
      ]}
    >
      {[...firstName][0]?.toLocaleUpperCase() ?? <PersonIcon sx={{ fontSize: size * 0.6 }} />}
    </Avatar>
  )
}
