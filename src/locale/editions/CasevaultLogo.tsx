import { type CSSProperties, useMemo } from 'react'
import { casevaultFirmMap } from './casevaultFirmMap'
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

const logos = { 1: HalvernRoeLogo, 2: PellamyVossLogo }

/** The logo of the law firm that handles the user's case. */
export function CasevaultLogo({ firmID, style = {} }: { firmID: number; style?: CSSProperties }) {
  // One component per firm: a new one at each render would load and draw the picture anew.
  const FirmLogo = useMemo(() => casevaultFirmMap(logos, firmID, {}, HalvernRoeLogo), [firmID])
  return <FirmLogo style={style} />
}
