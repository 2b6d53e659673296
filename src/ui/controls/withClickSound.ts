import { shell } from '../../app/services/shell'

/** Gives a press the phone's own click sound before its handler runs. */
export const withClickSound =
  <Event>(handler?: (event: Event) => void) =>
  (event: Event) => {
    shell?.playClick?.()
    handler?.(event)
  }
