import type { Phone } from './Phone.ts'

const typed = 'input:not([type=button], [type=checkbox], [type=file], [type=radio], [type=range]), textarea'

/** Opens the phone's keyboard when a field gets the focus or is tapped. Closes it when the focus leaves the field. */
export const followFocus = (phone: Phone) => {
  let focused: Element | null = null
  let isTouched = false
  const update = () => {
    const field = document.activeElement
    // A button must not move away between a press and its click.
    if (isTouched || field === focused) return
    focused = field
    const isTyping = field?.matches(typed) && !(field as HTMLInputElement).readOnly
    phone.showKeyboard(isTyping ? Number(phone.settings.keyboard) : 0)
  }
  // For a tap, browsers send press, focus and click together after the finger has left the screen. The keyboard moves
  // after these events. It stays open when the focus goes from one field to another.
  const updateSoon = () => void setTimeout(update)
  const touch = (isDown: boolean) => () => {
    isTouched = isDown
    updateSoon()
  }
  document.addEventListener('pointerdown', touch(true), true)
  document.addEventListener('pointerup', touch(false), true)
  document.addEventListener('pointercancel', touch(false), true)
  document.addEventListener('focusin', updateSoon)
  document.addEventListener('focusout', updateSoon)
  document.addEventListener('click', ({ target }) => {
    if (target !== focused) return
    focused = null
    updateSoon()
  })
}
