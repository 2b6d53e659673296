import unknown from '../../../editions/unknownIcon.svg?no-inline'
import { lookOf } from './editionLooks'

interface Props {
  readonly appID: number
  /**
   * The text for screen readers. Without it they read the edition's name, so pass "" if the name is beside the logo.
   */
  readonly alt?: string
  /** In px. */
  readonly size?: number
}

/** The small logo of the edition in which another user has an account. */
export const MiniLogo = ({ alt, appID, size = 32 }: Props) => (
  <img
    alt={alt ?? lookOf(appID)?.name ?? ''}
    src={lookOf(appID)?.icon ?? unknown}
    height={size}
    width={size}
  />
)
