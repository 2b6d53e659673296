import type { VectorPictureData } from '../../../editions/VectorPicture'
import {
  APP_ID_CASEVAULT,
  APP_ID_LUMACRAFT,
  APP_ID_OBRIN,
  APP_ID_ORVEL,
  APP_ID_QUARRIN,
  APP_ID_TARNEL,
} from './appIds'

export interface LogoSource {
  readonly width: number
  readonly height: number
  readonly load: () => Promise<{ readonly logo: VectorPictureData }>
}

export const tolvanaLogo: LogoSource = {
  width: 1206,
  height: 168,
  load: () => import('../../../editions/tolvana/logo'),
}

/** Where the logo of each other edition comes from, and its size for keeping its place. */
export const editionLogos: Readonly<Record<number, LogoSource>> = {
  [APP_ID_OBRIN]: { width: 905, height: 348, load: () => import('../../../editions/obrin/logo') },
  [APP_ID_TARNEL]: { width: 684.982, height: 143.441, load: () => import('../../../editions/tarnel/logo') },
  [APP_ID_QUARRIN]: { width: 337.663, height: 91.139, load: () => import('../../../editions/quarrin/logo') },
  [APP_ID_LUMACRAFT]: { width: 360, height: 138, load: () => import('../../../editions/lumacraft/logo') },
  [APP_ID_ORVEL]: { width: 800, height: 226, load: () => import('../../../editions/orvel/logo') },
  [APP_ID_CASEVAULT]: {
    width: 1000,
    height: 486.524,
    load: () => import('../../../editions/casevault/logo'),
  },
}
