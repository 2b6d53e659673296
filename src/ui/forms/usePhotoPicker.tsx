import { type ChangeEvent, lazy, type MouseEvent, type ReactNode, Suspense, useState } from 'react'
import { importWithRetry } from '../../core/services/importWithRetry'
import { isPhoneShell } from '../../core/services/shell'

const PhotosActionDialog = lazy(() => importWithRetry(() => import('./PhotosActionDialog')))

/**
 * Lets the user choose a photo: `const { dialogs, input } = usePhotoPicker(handlePhoto)`, then
 * `<input hidden {...input} />` and `{dialogs}` beside it. A browser opens its file chooser. A phone asks for the camera
 * or the photo library.
 */
export const usePhotoPicker = (onPhoto: (photo: Blob) => void) => {
  const [isOpen, setOpen] = useState(false)

  const input = {
    accept: 'image/*',
    type: 'file',
    onChange: ({ currentTarget }: ChangeEvent<HTMLInputElement>) => {
      const [photo] = currentTarget.files ?? []
      // Otherwise choosing the same file again would not be a change.
      currentTarget.value = ''
      if (photo) onPhoto(photo)
    },
    onClick: (event: MouseEvent) => {
      if (!isPhoneShell) return
      event.preventDefault()
      setOpen(true)
    },
  } as const

  const dialogs: ReactNode = isPhoneShell && (
    <Suspense>
      <PhotosActionDialog open={isOpen} onClose={() => setOpen(false)} onPhoto={onPhoto} />
    </Suspense>
  )
  return { dialogs, input }
}
