import type { ComponentType } from 'react'
import { APP_ID_CASEVAULT, APP_ID_QUARRIN, APP_ID_TARNEL } from './appIds'
import { componentByAppId } from './componentByAppId'
import { type CardPictureProps, DefaultCardPicture } from './DefaultCardPicture'
import { lazyPicture } from './lazyPicture'

const ownPictures: Readonly<Record<number, ComponentType<CardPictureProps>>> = {
  [APP_ID_TARNEL]: lazyPicture(
    1140,
    740,
    async () => (await import('../../../editions/tarnel/CardPicture')).CardPicture,
  ),
  [APP_ID_QUARRIN]: lazyPicture(
    570,
    360,
    async () => (await import('../../../editions/quarrin/CardPicture')).CardPicture,
  ),
  [APP_ID_CASEVAULT]: lazyPicture(
    803,
    519,
    async () => (await import('../../../editions/casevault/CardPicture')).CardPicture,
  ),
}

/** Only the usual card has room for its balance. */
export const cardShowsBalance = (appId: number) => !(appId in ownPictures)

export const EditionCardPicture = componentByAppId(ownPictures, DefaultCardPicture)
