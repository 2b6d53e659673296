import type { DeviceContact, ShellPermission } from '../../../contract/Shell'
import { remoteLog } from '../../core/services/remoteLog'
import { shell } from '../../core/services/shell'

export interface DeviceContacts {
  /** Asks the user only if the phone hasn't asked before. */
  askPermission(): Promise<ShellPermission>
  /** Returns the people who match the text. If the signal aborts, returns the people found until then. */
  read(text: string, signal: AbortSignal): Promise<readonly DeviceContact[]>
}

/** The address book of the phone. Undefined in a browser. */
export const deviceContactsOf = (appId: number): DeviceContacts | undefined => {
  if (!shell) return undefined
  const { contacts } = shell
  const log = (step: string, status?: ShellPermission) =>
    remoteLog.queue('info', { type: `contacts.osPermission.${step}`, appId, ...(status && { status }) })
  return {
    askPermission: async () => {
      const known = await contacts.permission()
      log('check', known)
      if (known !== 'notDetermined') return known
      log('request')
      const answer = await contacts.requestPermission()
      log('response', answer)
      return answer
    },
    read: async (text, signal) => {
      const found: DeviceContact[] = []
      const stopped = new Promise<void>((resolve) => signal.addEventListener('abort', () => resolve()))
      const onContact = (contact: DeviceContact) => void found.push(contact)
      await Promise.race([contacts.read({ text, signal, onContact }), stopped])
      return found
    },
  }
}
