import { shell } from '../services/shell'
import { fileNameOf } from './fileNameOf'

/** A browser downloads the file, a phone opens it in an app. If no app can, the error has `noAppToOpenWith` set. */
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
  // The browser reads the URL after the click.
  setTimeout(() => URL.revokeObjectURL(url), 60_000)
}
