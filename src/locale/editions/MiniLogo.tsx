import unknown from '../../../editions/unknownIcon.svg?no-inline'
import { lookOf } from './editionLooks'

interface Props {
  readonly appID: number
  /** What it says to a screen reader: the edition's name, unless that stands beside it. */
  readonly alt?: string
  /** In px. */
  readonly size?: number
}

/** The small logo of the edition in which another person holds an account. */
export const MiniLogo = ({ alt, appID, size = 32 }: Props) => (
  <img
    alt={alt ?? lookOf(appID)?.name ?? ''}
    src={lookOf(appID)?.icon ?? unknown}
    height={size}
    width={size}
  />
)
