import type { ComponentProps } from 'react'
import { logo as casevault } from '../../../editions/casevault/logo'
import { logo as lumacraft } from '../../../editions/lumacraft/logo'
import { logo as obrin } from '../../../editions/obrin/logo'
import { logo as orvel } from '../../../editions/orvel/logo'
import { logo as quarrin } from '../../../editions/quarrin/logo'
import { logo as tarnel } from '../../../editions/tarnel/logo'
import { logo as tolvana } from '../../../editions/tolvana/logo'
import {
  APP_ID_CASEVAULT,
  APP_ID_LUMACRAFT,
  APP_ID_OBRIN,
  APP_ID_ORVEL,
  APP_ID_QUARRIN,
  APP_ID_TARNEL,
  APP_ID_TOLVANA,
} from '../../locale/editions/appIds'
import { svgFrom } from './svgFrom'

type Picture = ReturnType<typeof svgFrom>

const appIdToLogo: Readonly<Record<number, Picture>> = {
  [APP_ID_TOLVANA]: svgFrom(tolvana),
  [APP_ID_OBRIN]: svgFrom(obrin),
  [APP_ID_TARNEL]: svgFrom(tarnel),
  [APP_ID_QUARRIN]: svgFrom(quarrin),
  [APP_ID_LUMACRAFT]: svgFrom(lumacraft),
  [APP_ID_ORVEL]: svgFrom(orvel),
  [APP_ID_CASEVAULT]: svgFrom(casevault),
}

/** An edition's wordmark; nothing for an edition without one. */
export const Logo = ({ appId, ...rest }: { readonly appId: number } & ComponentProps<Picture>) => {
  const Picture = appIdToLogo[appId]
  return Picture ? <Picture {...rest} /> : null
}
