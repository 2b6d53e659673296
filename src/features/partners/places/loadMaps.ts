import type { Position } from '../../../../contract/haversineDistance'
import { serviceScript } from '../../../core/services/serviceScript'

/** The part of Google's map that the wallet uses. */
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
      /** Whether the map's own points of interest can be clicked. */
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
    /** The URL of a picture. The middle of its lower edge is at the position. */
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

/** Resolves if Google refuses the key. Google only says so after the first map is shown. */
export const mapsRefusal = new Promise<void>((resolve) => {
  service.gm_authFailure = resolve
})

/** Loads the map's script when the user first searches for a place. */
export const loadMaps = serviceScript('the map', async () => {
  await isReady
  return service.google?.maps
})
