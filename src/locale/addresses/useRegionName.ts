import { useEffect, useState } from 'react'
import { loadSubdivisions, nearSubdivisions, type Subdivision } from './subdivisions'

/** The name of a state, province or region. An unknown code is returned as it is, because it may be a name already. */
export const useRegionName = (countryCode: string, code: string) => {
  const near = nearSubdivisions.get(countryCode)
  const [far, setFar] = useState<readonly Subdivision[]>([])
  useEffect(() => {
    // If the names can't be loaded, the code is shown.
    if (!near) loadSubdivisions(countryCode).then(setFar, () => {})
  }, [countryCode, near])
  return (near ?? far).find((region) => region.code === code)?.name ?? code
}
