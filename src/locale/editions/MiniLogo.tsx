import casevault from '../../../editions/casevault/icon.svg?no-inline'
import lumacraft from '../../../editions/lumacraft/icon.svg?no-inline'
import obrin from '../../../editions/obrin/icon.svg?no-inline'
import orvel from '../../../editions/orvel/icon.svg?no-inline'
import quarrin from '../../../editions/quarrin/icon.svg?no-inline'
import tarnel from '../../../editions/tarnel/icon.svg?no-inline'
import tolvana from '../../../editions/tolvana/icon.svg?no-inline'
import unknown from '../../../editions/unknownIcon.svg?no-inline'
import {
  APP_ID_CASEVAULT,
  APP_ID_LUMACRAFT,
  APP_ID_OBRIN,
  APP_ID_ORVEL,
  APP_ID_QUARRIN,
  APP_ID_TARNEL,
  APP_ID_TOLVANA,
} from './appIds'
import { appDisplayNames } from './appNames'

const icons: Readonly<Record<number, string>> = {
  [APP_ID_TOLVANA]: tolvana,
  [APP_ID_OBRIN]: obrin,
  [APP_ID_TARNEL]: tarnel,
  [APP_ID_QUARRIN]: quarrin,
  [APP_ID_LUMACRAFT]: lumacraft,
  [APP_ID_ORVEL]: orvel,
  [APP_ID_CASEVAULT]: casevault,
}

interface Props {
  readonly appID: number
  /** What it says to a screen reader: the edition's name, unless that stands beside it. */
  readonly alt?: string
  /** In px. */
  readonly size?: number
}

/** The small logo of the edition in which another person holds an account. */
export const MiniLogo = ({ alt, appID, size = 32 }: Props) => (
  <img alt={alt ?? appDisplayNames[appID] ?? ''} src={icons[appID] ?? unknown} height={size} width={size} />
)
