import { shell } from '../services/shell'
import { fileNameOf } from './fileNameOf'

/**
 * Gives a file to the user: a browser downloads it, a phone opens it in an app. Without such an app the error has
 * `noAppToOpenWith` set.
 */
export const nativeOpenBlob = async (blob: Blob, fileName: string) => {
  if (shell) {
    await shell.openFile(new File([blob], fileNameOf(fileName), { type: blob.type }))
    return
  }
  const url = URL.createObjectURL(blob)
  const link = document.createElement('a')
  link.href = url
  link.download = fileName
  link.click()
  // The browser reads the address after the click has ended.
  setTimeout(() => URL.revokeObjectURL(url), 60_000)
}
