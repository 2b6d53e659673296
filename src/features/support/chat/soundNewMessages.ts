import type { ChatStore } from './ChatStore'
// The content policy lets no sound play that stands in the script itself.
import soundAddress from './newMessage.mp3?no-inline'

/** Plays a sound when somebody writes to the user, on pages that have it. */
export const soundNewMessages = (store: ChatStore, ownID: string, hasSound: () => boolean) => {
  const sound = new Audio(soundAddress)
  const newestOf = () => {
    const [channel] = store.get()?.channels ?? []
    const { authorID, index } = channel?.lastMessage ?? {}
    return { isOwn: authorID === ownID, key: index === undefined ? '' : `${channel?.uniqueName} ${index}` }
  }
  let isLoaded = false
  let last = ''
  store.subscribe(() => {
    const { isOwn, key } = newestOf()
    const isNew = isLoaded && key !== last && !isOwn
    isLoaded = true
    last = key
    // Browsers stay silent until the page has been touched.
    if (isNew && hasSound()) void sound.play().catch(() => {})
  })
}
