import editionLooks from 'virtual:editions'
import { useContext, useEffect, useState } from 'react'
import type { VectorPictureData } from '../../../editions/VectorPicture'
import { MetadataContext } from '../../core/contexts/contexts'

/** The drawing of the running edition's logo, for decoration; null while it loads. */
export function useEditionLogo() {
  const { appId } = useContext(MetadataContext)
  const [logo, setLogo] = useState<VectorPictureData | null>(null)
  useEffect(() => {
    editionLooks[appId].logo.load().then(
      setLogo,
      // The place looks plainer without it.
      () => {},
    )
  }, [appId])
  return logo
}
