import type { Shell } from '../../../contract/Shell'

type PhonePictures = Pick<Shell, 'camera' | 'photoLibrary'>

type Photo =
  | { readonly kind: 'picked'; readonly photo: Blob }
  /** The user left without a picture, or has just kept the app out of the library. */
  | { readonly kind: 'none' }
  /** The phone's settings keep the app out. */
  | { readonly kind: 'closed' }
  | { readonly kind: 'failed'; readonly error: unknown }

/** A photo is large enough to read an identity document, and small enough for a slow connection. */
const options = { maxSide: 2048, quality: 0.7 }

/** Lets the user take or choose a photo, and has the phone ask for access the first time. */
export const pickPhoto = async (phone: PhonePictures, source: keyof PhonePictures): Promise<Photo> => {
  const pictures = phone[source]
  try {
    const known = await pictures.permission()
    if (known === 'notDetermined') {
      const isGranted = (await pictures.requestPermission()) === 'granted'
      // Without the camera there is no photo; without the library the camera is left.
      if (!isGranted) return { kind: source === 'camera' ? 'closed' : 'none' }
    } else if (known !== 'granted') return { kind: 'closed' }
    const photo = await pictures.pick(options)
    return photo ? { kind: 'picked', photo } : { kind: 'none' }
  } catch (error) {
    return { kind: 'failed', error }
  }
}
