import { shell } from '../../core/services/shell'

/** Plays the phone's click sound, then calls the handler. */
export const withClickSound =
  <Args extends readonly unknown[]>(handler?: (...args: Args) => void) =>
  (...args: Args) => {
    shell?.playClick?.()
    handler?.(...args)
  }
