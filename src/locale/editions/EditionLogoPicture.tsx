import { type ComponentProps, useContext } from 'react'
import { MetadataContext } from '../../core/contexts/contexts'
import { byEdition } from './editionLooks'
import { lazyVectorPicture } from './lazyPicture'

const pictures = byEdition(({ logo }) => lazyVectorPicture(logo.width, logo.height, logo.load))

export function EditionLogoPicture(props: ComponentProps<'svg'>) {
  const Picture = pictures[useContext(MetadataContext).appId]
  return <Picture {...props} />
}
