import type { Phone } from './Phone.ts'

const typed = 'input:not([type=button], [type=checkbox], [type=file], [type=radio], [type=range]), textarea'

/** A phone's keyboard comes and goes with the field that has the focus. */
export const followFocus = (phone: Phone) => {
  let isTouched = false
  const update = () => {
    // A button must not move away between a press and its click.
    if (isTouched) return
    const field = document.activeElement
    const isTyping = field?.matches(typed) && !(field as HTMLInputElement).readOnly
    phone.showKeyboard(isTyping ? Number(phone.settings.keyboard) : 0)
  }
  const touch = (isDown: boolean) => () => {
    isTouched = isDown
    setTimeout(update)
  }
  document.addEventListener('pointerdown', touch(true), true)
  document.addEventListener('pointerup', touch(false), true)
  document.addEventListener('pointercancel', touch(false), true)
  document.addEventListener('focusin', update)
  // Going from field to field it stays.
  document.addEventListener('focusout', () => setTimeout(update))
}
