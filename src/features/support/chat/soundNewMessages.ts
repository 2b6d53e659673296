import type { ChatStore } from './ChatStore'
// Not inlined, because the content security policy forbids sounds that are part of the script.
import soundAddress from './newMessage.mp3?no-inline'

/** Plays a sound when another person writes to the user, on pages with this sound. */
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
    // Browsers don't play sounds until the user has touched the page.
    if (isNew && hasSound()) void sound.play().catch(() => {})
  })
}
