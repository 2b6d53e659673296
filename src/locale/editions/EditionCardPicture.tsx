import { APP_ID_CASEVAULT, APP_ID_QUARRIN, APP_ID_TARNEL } from './appIds'
import { componentByAppId } from './componentByAppId'
import { type CardPictureProps, DefaultCardPicture } from './DefaultCardPicture'
import { lazyPicture } from './lazyPicture'

export const EditionCardPicture = componentByAppId<CardPictureProps>(
  {
    [APP_ID_TARNEL]: lazyPicture(
      1180,
      780,
      async () => (await import('../../../editions/tarnel/CardPicture')).CardPicture,
    ),
    [APP_ID_QUARRIN]: lazyPicture(
      570,
      400,
      async () => (await import('../../../editions/quarrin/CardPicture')).CardPicture,
    ),
    [APP_ID_CASEVAULT]: lazyPicture(
      823,
      535,
      async () => (await import('../../../editions/casevault/CardPicture')).CardPicture,
    ),
  },
  DefaultCardPicture,
)
