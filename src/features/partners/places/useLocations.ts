import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { Position } from '../../../../contract/haversineDistance'
import { fetchLocations } from './fetchLocations'
import type { PartnerLocation } from './PartnerLocation'

/**
 * Loads the partner's places around the centre, and again after each move. If there are none, the places from before
 * stay: they may still be the nearest.
 */
export function useLocations(partner: number, center: Position) {
  const [locations, setLocations] = useState<readonly PartnerLocation[]>([])
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading')
  const asked = useRef(0)
  const shown = useRef(0)

  const load = async () => {
    asked.current += 1
    const turn = asked.current
    setState('loading')
    const found = await fetchLocations(partner, center)
    if (found?.length && turn > shown.current) {
      shown.current = turn
      setLocations(found)
    }
    if (turn === asked.current) setState(found ? 'loaded' : 'failed')
  }

  const reload = useEffectEvent(load)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another centre has other places.
  useEffect(() => void reload(), [center, partner])
  return { load, locations, state }
}
