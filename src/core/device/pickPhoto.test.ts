import { expect, test } from 'vitest'
import type { ShellPermission, ShellPictures } from '../../../contract/Shell'
import { pickPhoto } from './pickPhoto'

const photo = new Blob(['photo'])

const picturesWith = (
  known: ShellPermission,
  answer: ShellPermission,
  pick = async (): Promise<Blob | null> => photo,
): ShellPictures => ({
  permission: async () => known,
  requestPermission: async () => answer,
  pick,
})

test.each([
  { known: 'granted', answer: 'denied', camera: 'picked', photoLibrary: 'picked' },
  { known: 'notDetermined', answer: 'granted', camera: 'picked', photoLibrary: 'picked' },
  { known: 'notDetermined', answer: 'denied', camera: 'closed', photoLibrary: 'none' },
  { known: 'denied', answer: 'granted', camera: 'closed', photoLibrary: 'closed' },
  { known: 'restricted', answer: 'granted', camera: 'closed', photoLibrary: 'closed' },
] as const)('permission $known, answer $answer: camera $camera, photo library $photoLibrary', async (row) => {
  const pictures = picturesWith(row.known, row.answer)
  const phone = { camera: pictures, photoLibrary: pictures }
  expect((await pickPhoto(phone, 'camera')).kind).toBe(row.camera)
  expect((await pickPhoto(phone, 'photoLibrary')).kind).toBe(row.photoLibrary)
})

test('leaving without a photo is not an error, but a broken camera is', async () => {
  const failing = () => Promise.reject(new Error('no camera'))
  const phone = {
    camera: picturesWith('granted', 'granted', failing),
    photoLibrary: picturesWith('granted', 'granted', async () => null),
  }
  expect((await pickPhoto(phone, 'photoLibrary')).kind).toBe('none')
  expect((await pickPhoto(phone, 'camera')).kind).toBe('failed')
})
