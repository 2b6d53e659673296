import type { Shell } from '../../../contract/Shell'

type PhonePictures = Pick<Shell, 'camera' | 'photoLibrary'>

type Photo =
  | { readonly kind: 'picked'; readonly photo: Blob }
  /** The user left without a picture, or has just refused access to the photo library. */
  | { readonly kind: 'none' }
  /** The phone's settings deny access. */
  | { readonly kind: 'closed' }
  | { readonly kind: 'failed'; readonly error: unknown }

/** Large enough to read an identity document, and small enough for a slow connection. */
const options = { maxSide: 2048, quality: 0.7 }

/** Lets the user take or choose a photo. The first time, the phone asks for permission. */
export const pickPhoto = async (phone: PhonePictures, source: keyof PhonePictures): Promise<Photo> => {
  const pictures = phone[source]
  try {
    const known = await pictures.permission()
    if (known === 'notDetermined') {
      const isGranted = (await pictures.requestPermission()) === 'granted'
      // Without the camera the user can't take a photo. Without the library, the camera is still an option.
      if (!isGranted) return { kind: source === 'camera' ? 'closed' : 'none' }
    } else if (known !== 'granted') return { kind: 'closed' }
    const photo = await pictures.pick(options)
    return photo ? { kind: 'picked', photo } : { kind: 'none' }
  } catch (error) {
    return { kind: 'failed', error }
  }
}
