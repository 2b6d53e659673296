import {
  APP_ID_CASEVAULT,
  APP_ID_LUMACRAFT,
  APP_ID_OBRIN,
  APP_ID_ORVEL,
  APP_ID_QUARRIN,
  APP_ID_TARNEL,
} from './appIds'
import { componentByAppId } from './componentByAppId'
import { lazyVectorPicture } from './lazyPicture'

const TolvanaLogo = lazyVectorPicture(
  1206,
  168,
  async () => (await import('../../../editions/tolvana/logo')).logo,
)

export const EditionLogoPicture = componentByAppId(
  {
    [APP_ID_OBRIN]: lazyVectorPicture(
      905,
      348,
      async () => (await import('../../../editions/obrin/logo')).logo,
    ),
    [APP_ID_TARNEL]: lazyVectorPicture(
      684.982,
      143.441,
      async () => (await import('../../../editions/tarnel/logo')).logo,
    ),
    [APP_ID_QUARRIN]: lazyVectorPicture(
      337.663,
      91.139,
      async () => (await import('../../../editions/quarrin/logo')).logo,
    ),
    [APP_ID_LUMACRAFT]: lazyVectorPicture(
      360,
      138,
      async () => (await import('../../../editions/lumacraft/logo')).logo,
    ),
    [APP_ID_ORVEL]: lazyVectorPicture(
      800,
      226,
      async () => (await import('../../../editions/orvel/logo')).logo,
    ),
    [APP_ID_CASEVAULT]: lazyVectorPicture(
      1000,
      486.524,
      async () => (await import('../../../editions/casevault/logo')).logo,
    ),
  },
  TolvanaLogo,
)
