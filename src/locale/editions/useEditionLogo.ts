import { useContext, useEffect, useState } from 'react'
import type { VectorPictureData } from '../../../editions/VectorPicture'
import { MetadataContext } from '../../app/contexts/contexts'
import { editionLogos, tolvanaLogo } from './editionLogos'

/** The drawing of the running edition's logo, for decoration; null while it loads. */
export function useEditionLogo() {
  const { appId } = useContext(MetadataContext)
  const [logo, setLogo] = useState<VectorPictureData | null>(null)
  useEffect(() => {
    const { load } = editionLogos[appId] ?? tolvanaLogo
    load().then(
      (module) => setLogo(module.logo),
      // The place looks plainer without it.
      () => {},
    )
  }, [appId])
  return logo
}
