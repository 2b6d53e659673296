import type { CSSProperties } from 'react'
import { lazyVectorPicture } from './lazyPicture'

const HalvernRoeLogo = lazyVectorPicture(
  829,
  110,
  async () => (await import('../../../editions/casevault/halvernRoeLogo')).halvernRoeLogo,
)
const PellamyVossLogo = lazyVectorPicture(
  1082.51,
  128.075,
  async () => (await import('../../../editions/casevault/pellamyVossLogo')).pellamyVossLogo,
)

const logosByFirm: Readonly<Record<number, typeof HalvernRoeLogo>> = { 1: HalvernRoeLogo, 2: PellamyVossLogo }

interface Props {
  readonly firmID: number | undefined
  readonly style: CSSProperties
}

/** The logo of the law firm that handles the user's case. */
export function LawFirmLogo({ firmID = 1, style }: Props) {
  const FirmLogo = logosByFirm[firmID] ?? HalvernRoeLogo
  return <FirmLogo style={style} />
}
