import { isWeb } from '../../../core/services/shell'

interface Coordinates {
  readonly lat: number
  readonly lng: number
}

/**
 * Asks the device once for its position. A refusal, an error, and no answer within 7.5 seconds all count as a failure.
 */
export const requestPosition = (onSuccess: (coordinates: Coordinates) => void, onFailure: () => void) => {
  if (!navigator.geolocation) onFailure()
  else
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => onSuccess({ lat: coords.latitude, lng: coords.longitude }),
      onFailure,
      { enableHighAccuracy: isWeb, timeout: 7500 },
    )
}
