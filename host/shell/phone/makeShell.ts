import type { Shell, ShellPictures, ShellStorage } from '../../../contract/Shell.ts'
import { contactsWith } from './addressBook.ts'
import { openBrowser } from './openBrowser.ts'
import { type Phone, stored } from './Phone.ts'
import { takePicture } from './takePicture.ts'

const pause = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds))

const storageAt = (place: string): ShellStorage => ({
  get: async (key) => stored.get(place + key),
  set: async (key, value) => stored.set(place + key, value),
  remove: async (key) => stored.remove(place + key),
  keys: async () => stored.keys(place),
  clear: async () => {
    for (const key of stored.keys(place)) stored.remove(place + key)
  },
})

/** Returns the functions that a phone app offers the client. The phone's settings decide how they answer. */
export const makeShell = (phone: Phone): Shell => {
  const { platform } = phone
  const isIos = platform === 'ios'
  // Not `randomUUID`, because browsers don't have it at the computer's IP address.
  const deviceId = String(stored.get('deviceId') ?? crypto.getRandomValues(new Uint32Array(4)).join('-'))
  stored.set('deviceId', deviceId)

  const permissionOf = (name: 'camera' | 'photoLibrary' | 'contacts' | 'location') => ({
    permission: async () => phone.settings[name],
    requestPermission: async () => {
      // A phone asks the user only once.
      if (phone.settings[name] === 'notDetermined') phone.change({ [name]: phone.settings.answer })
      return phone.settings[name]
    },
  })

  const picturesOf = (name: 'camera' | 'photoLibrary'): ShellPictures => ({
    ...permissionOf(name),
    pick: async ({ maxSide, quality }) => {
      phone.note(`Opened: ${name}`)
      await pause(150)
      const { orientation, picture } = phone.settings
      if (phone.settings[name] !== 'granted' || picture === 'error')
        throw new Error(`The ${name} gave an error.`)
      if (picture === 'no picture') return null
      if (picture === 'not a picture') return new Blob(['A torn file'], { type: 'image/jpeg' })
      return takePicture(Number(orientation) as 1 | 3 | 6 | 8, maxSide, quality)
    },
  })

  const recognise = async (message: string) => {
    phone.note(`Asked: ${message}`)
    await pause(150)
    return phone.settings.scan === 'accepted'
  }

  return {
    platform,
    ready: pause(50),
    deviceModel: isIos ? 'iPhone14,5' : 'Simulated Phone',
    deviceId: async () => deviceId,
    playClick: () => {},
    print: async () => window.print(),
    openBrowser,
    openFile: async (file) => {
      phone.note(`File: ${file.name}`)
      if (phone.settings.fileApp === 'missing') {
        throw Object.assign(new Error('No app opens this file.'), { noAppToOpenWith: true })
      }
      const link = document.createElement('a')
      link.href = URL.createObjectURL(file)
      link.download = file.name
      link.click()
    },
    ...(isIos && {
      showActionSheet: (options) => phone.showActionSheet(options),
      loadCookies: async (url: string) => {
        await fetch(url, { credentials: 'include' })
      },
    }),

    app: {
      minimise: () => phone.pause(),
      hideSplashScreen: () => {
        phone.hasSplashScreen = false
        phone.tell('change', undefined)
      },
      onBackButton: (listener) => phone.on('back', listener),
      onPause: (listener) => phone.on('pause', listener),
      onResume: (listener) => phone.on('resume', listener),
      onLink: (listener) => phone.on('link', listener),
      openSettings: () => {
        phone.isPanelOpen = true
        phone.note('Opened: settings')
      },
    },

    keyboard: {
      get isVisible() {
        return phone.keyboardHeight > 0
      },
      hide: () => phone.showKeyboard(0),
      onHeight: (listener) => phone.on('keyboard', listener),
    },

    storage: storageAt('storage.'),
    secureStorage: {
      ...storageAt('secure.'),
      open: async () => {
        if (phone.settings.screenLock === 'off') throw new Error('Device is not secure')
      },
    },

    biometrics: {
      sensor: async () =>
        phone.settings.sensor === 'none'
          ? null
          : { kind: isIos ? 'face' : 'touch', isEnrolled: phone.settings.enrolled !== 'none' },
      hasChanged: async () => isIos && phone.settings.enrolled === 'changed',
      verify: ({ message }) => recognise(message),
      credentials: {
        set: async (name, value) => {
          stored.set(`keychain.${name}`, value)
          if (phone.settings.enrolled === 'changed') phone.change({ enrolled: 'known' })
        },
        get: async (name, message) => {
          const value = stored.get(`keychain.${name}`)
          return value !== null && (await recognise(message)) ? value : null
        },
        remove: async (name) => stored.remove(`keychain.${name}`),
      },
    },

    contacts: {
      ...permissionOf('contacts'),
      read: async ({ onContact, signal, text }) => {
        if (phone.settings.contacts !== 'granted') throw new Error('The address book is closed.')
        for (const contact of contactsWith(text)) {
          await pause(5)
          if (signal.aborted) return
          onContact(contact)
        }
      },
    },

    camera: picturesOf('camera'),
    photoLibrary: picturesOf('photoLibrary'),

    location: {
      ...permissionOf('location'),
      isServiceOn: async () => phone.settings.locationService === 'on',
      openServiceSettings: () => {
        phone.isPanelOpen = true
        phone.note('Opened: location settings')
      },
    },

    push: {
      register: async () => {
        if (phone.settings.notifications === 'error') throw new Error('The push service gave an error.')
        if (phone.settings.notifications === 'off') return null
        return { platform: isIos ? 'APNS' : 'FCM', token: deviceId }
      },
      onNotification: (listener) => phone.on('notification', listener),
    },
  }
}
