import MuiLink, { type LinkProps } from '@mui/material/Link'
import type { Path } from '../pages/Path'
import { Link } from '../pages/router'

type Props = Omit<LinkProps, 'ref'> & {
  /** A route of the client; an address outside it goes into `href`. */
  readonly to?: Path
  readonly replace?: boolean
}

export const LinkText = ({ href, replace, to, ...rest }: Props) =>
  to === undefined && href !== undefined ? (
    <MuiLink href={href} {...rest} />
  ) : (
    <MuiLink component={Link} to={to ?? '/'} replace={replace} {...rest} />
  )
