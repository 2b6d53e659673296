import type { Position } from '../../../../contract/haversineDistance'
import { serviceScript } from '../../../core/services/serviceScript'

/** What the wallet uses of Google's map. */
export interface MapView {
  getCenter(): { lat(): number; lng(): number }
  setCenter(center: Position): void
  addListener(name: 'center_changed', listener: () => void): { remove(): void }
}

interface Marker {
  setMap(map: MapView | null): void
  addListener(name: 'click', listener: () => void): void
}

export interface Maps {
  readonly Map: new (
    element: HTMLElement,
    options: {
      readonly center: Position
      readonly zoom: number
      /** The map's own points of interest. */
      readonly clickableIcons: boolean
      readonly disableDefaultUI: boolean
      readonly gestureHandling: 'greedy'
      readonly zoomControl: boolean
    },
  ) => MapView
  readonly Marker: new (options: {
    readonly map: MapView
    readonly position: Position
    readonly title: string
    /** The address of a picture, whose foot stands at the position. */
    readonly icon: string
    readonly zIndex: number
  }) => Marker
}

const service = globalThis as {
  google?: { readonly maps: Maps }
  onMapsReady?: () => void
  gm_authFailure?: () => void
}
const isReady = new Promise<void>((resolve) => {
  service.onMapsReady = resolve
})

/** Settled once Google has refused the key, which it tells only after the first map is there. */
export const mapsRefusal = new Promise<void>((resolve) => {
  service.gm_authFailure = resolve
})

/** Loads the map's script with the first search for a place. */
export const loadMaps = serviceScript('the map', async () => {
  await isReady
  return service.google?.maps
})
