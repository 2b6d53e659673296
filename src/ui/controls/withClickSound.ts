import { shell } from '../../core/services/shell'

/** Gives a press the phone's own click sound before its handler runs. */
export const withClickSound =
  <Args extends readonly unknown[]>(handler?: (...args: Args) => void) =>
  (...args: Args) => {
    shell?.playClick?.()
    handler?.(...args)
  }
