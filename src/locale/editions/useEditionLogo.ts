import editionLooks from 'virtual:editions'
import { useContext, useEffect, useState } from 'react'
import type { VectorPictureData } from '../../../editions/VectorPicture'
import { MetadataContext } from '../../core/contexts/contexts'

/** The shapes of the running edition's logo, for decorations. Null while they are loading. */
export function useEditionLogo() {
  const { appId } = useContext(MetadataContext)
  const [logo, setLogo] = useState<VectorPictureData | null>(null)
  useEffect(() => {
    editionLooks[appId].logo.load().then(
      setLogo,
      // If the logo can't be loaded, the decoration is left out.
      () => {},
    )
  }, [appId])
  return logo
}
