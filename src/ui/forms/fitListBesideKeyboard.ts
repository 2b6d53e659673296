import type { PopperProps } from '@mui/material/Popper'

/**
 * Opens a list above or below its field, wherever the phone's keyboard leaves more room. `--room` is the height of that
 * room.
 */
export const fitListBesideKeyboard = (keyboardHeight: number): PopperProps['modifiers'] => [
  { name: 'flip', enabled: keyboardHeight === 0 },
  {
    name: 'fitBesideKeyboard',
    enabled: keyboardHeight > 0,
    phase: 'beforeRead',
    fn: ({ state }) => {
      const { popper, reference } = state.elements
      const { bottom, top } = reference.getBoundingClientRect()
      const below = window.innerHeight - keyboardHeight - bottom
      state.placement = top > below ? 'top' : 'bottom'
      popper.style.setProperty('--room', `${Math.max(top, below)}px`)
    },
  },
]
