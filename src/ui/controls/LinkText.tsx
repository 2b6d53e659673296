import MuiLink, { type LinkProps } from '@mui/material/Link'
import type { Path } from '../pages/Path'
import { Link } from '../pages/router'
import { useOpenInPhone } from './useOpenInPhone'

type Props = Omit<LinkProps, 'ref'> & {
  /** A route of the client. For other URLs, use `href`. */
  readonly to?: Path
  readonly replace?: boolean
}

export const LinkText = ({ href, onClick, replace, to, ...rest }: Props) => {
  const openInPhone = useOpenInPhone()
  return to === undefined && href !== undefined ? (
    <MuiLink href={href} onClick={onClick ?? openInPhone} {...rest} />
  ) : (
    <MuiLink component={Link} to={to ?? '/'} replace={replace} onClick={onClick} {...rest} />
  )
}
