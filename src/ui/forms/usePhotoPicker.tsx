import { type ChangeEvent, lazy, type MouseEvent, type ReactNode, Suspense, useState } from 'react'
import { importWithRetry } from '../../core/services/importWithRetry'
import { isPhoneShell } from '../../core/services/shell'

const PhotosActionDialog = lazy(() => importWithRetry(() => import('./PhotosActionDialog')))

/**
 * Lets a file input take photos: `const { dialogs, input } = usePhotoPicker(handlePhoto)`, then
 * `<input hidden {...input} />` and `{dialogs}` beside it. A browser shows its file chooser, a phone asks for camera
 * or library.
 */
export const usePhotoPicker = (onPhoto: (photo: Blob) => void) => {
  const [isOpen, setOpen] = useState(false)

  const input = {
    accept: 'image/*',
    type: 'file',
    onChange: ({ currentTarget }: ChangeEvent<HTMLInputElement>) => {
      const [photo] = currentTarget.files ?? []
      // Choosing the same file again is a change too.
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
