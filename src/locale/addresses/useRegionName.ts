import { useEffect, useState } from 'react'
import { loadSubdivisions, nearSubdivisions, type Subdivision } from './subdivisions'

/** The name of a state, province or region. What is no known code may be a name already, and stays. */
export const useRegionName = (countryCode: string, code: string) => {
  const near = nearSubdivisions.get(countryCode)
  const [far, setFar] = useState<readonly Subdivision[]>([])
  useEffect(() => {
    // Without a network the code will do.
    if (!near) loadSubdivisions(countryCode).then(setFar, () => {})
  }, [countryCode, near])
  return (near ?? far).find((region) => region.code === code)?.name ?? code
}
