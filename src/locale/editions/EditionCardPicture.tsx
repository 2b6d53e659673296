import { useContext } from 'react'
import { MetadataContext } from '../../core/contexts/contexts'
import { type CardPictureProps, DefaultCardPicture } from './DefaultCardPicture'
import { byEdition } from './editionLooks'
import { lazyPicture } from './lazyPicture'

const pictures = byEdition(({ cardPicture }) =>
  cardPicture ? lazyPicture(cardPicture.width, cardPicture.height, cardPicture.load) : DefaultCardPicture,
)

export function EditionCardPicture(props: CardPictureProps) {
  const Picture = pictures[useContext(MetadataContext).appId]
  return <Picture {...props} />
}
