import Box from '@mui/material/Box'
import { useTheme } from '@mui/material/styles'
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { haversineDistance, type Position } from '../../../../contract/haversineDistance'
import { loadMaps, type Maps, type MapView, mapsRefusal } from './loadMaps'
import type { PartnerLocation } from './PartnerLocation'

interface Props {
  readonly center: Position
  readonly chosenID: number | null
  readonly locations: readonly PartnerLocation[]
  /** The URL of the map's script. */
  readonly script: string
  readonly onCenterChanged: (center: Position) => void
  readonly onChoose: (location: PartnerLocation) => void
  readonly onFailure: () => void
}

/** In ms. A map moves many times a second. Its new centre only counts when the map has been still for this long. */
const restTime = 500
/** Maps round the centre that they are given, so a smaller difference is no move. */
const sameCenterKm = 0.01

/** Shows the places of the list on a map. The user can move the map to search elsewhere. */
export function LocationMap(props: Props) {
  const { center, chosenID, locations, onCenterChanged, onChoose, onFailure, script } = props
  const box = useRef<HTMLDivElement>(null)
  const [shown, setShown] = useState<{ readonly maps: Maps; readonly map: MapView } | null>(null)
  const { palette } = useTheme()

  const show = useEffectEvent((maps: Maps) => {
    if (!box.current) return
    const map = new maps.Map(box.current, {
      center,
      zoom: 12,
      clickableIcons: false,
      disableDefaultUI: true,
      gestureHandling: 'greedy',
      zoomControl: true,
    })
    setShown({ maps, map })
  })
  const fail = useEffectEvent(onFailure)
  useEffect(() => {
    let isCurrent = true
    loadMaps(script).then(
      (maps) => isCurrent && show(maps),
      () => isCurrent && fail(),
    )
    void mapsRefusal.then(() => isCurrent && fail())
    return () => {
      isCurrent = false
    }
  }, [script])

  const follow = useEffectEvent((map: MapView) => {
    const moved = map.getCenter()
    const position = { lat: moved.lat(), lng: moved.lng() }
    if (haversineDistance(position, center) > sameCenterKm) onCenterChanged(position)
  })
  useEffect(() => {
    if (!shown) return
    let timer: ReturnType<typeof setTimeout>
    const listener = shown.map.addListener('center_changed', () => {
      clearTimeout(timer)
      timer = setTimeout(() => follow(shown.map), restTime)
    })
    return () => {
      clearTimeout(timer)
      listener.remove()
    }
  }, [shown])

  // A layout effect, so that the map moves at once. If the map rested at the old centre meanwhile, it would look as if
  // the user had moved it back there.
  useLayoutEffect(() => shown?.map.setCenter(center), [center, shown])

  const choose = useEffectEvent(onChoose)
  const pin = pinOf(palette.primary.main, '#fff', 30)
  const chosenPin = pinOf(palette.secondary.secondary ?? palette.secondary.main, palette.text.primary, 48)
  useEffect(() => {
    if (!shown) return
    const markers = locations.map((location) => {
      const isChosen = location.locationID === chosenID
      const marker = new shown.maps.Marker({
        map: shown.map,
        position: location.position,
        title: location.name,
        icon: isChosen ? chosenPin : pin,
        zIndex: isChosen ? 1 : 0,
      })
      marker.addListener('click', () => choose(location))
      return marker
    })
    return () => {
      for (const marker of markers) marker.setMap(null)
    }
  }, [chosenID, chosenPin, locations, pin, shown])

  return <Box ref={box} sx={{ height: '100%' }} />
}

/** A drop with a dot in it. */
const pinOf = (colour: string, line: string, width: number) => {
  const drop = 'M15 1.5a13 13 0 0 1 13 13c0 8-7 14-13 21-6-7-13-13-13-21a13 13 0 0 1 13-13z'
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 30 37" width="${width}" height="${(width * 37) / 30}"><path d="${drop}" fill="${colour}" stroke="${line}" stroke-width="2"/><circle cx="15" cy="14.5" r="5" fill="${line}"/></svg>`
  return `data:image/svg+xml,${encodeURIComponent(picture)}`
}
