import { leftPages } from '../../core/services/leftPages'

const fields = [
  // The calling code is there already.
  'input:not([hidden], [type=hidden], [type=submit], [type=checkbox], [type=radio], [autocomplete=tel-country-code])',
  'input[type=radio]:checked',
  'textarea:not([aria-hidden])',
  'select',
  '[role=combobox]',
  '[role=spinbutton]',
]
const firstField = fields.map((field) => `form ${field}:not(:disabled, [aria-disabled=true])`).join()

/**
 * Puts the focus of a new page where the user goes on: into its first field, else on its heading, so that a screen
 * reader begins there. A field with `autoFocus` goes before the first one.
 * Whoever comes back from reading is about to press a button, which the keyboard of a field would cover.
 */
export const focusOnArrival = (page: HTMLElement) => {
  const { activeElement } = document
  const hasRead = leftPages.get(location.href)?.isLeftToRead
  if (!hasRead && activeElement !== page && page.contains(activeElement)) return
  const field = hasRead ? null : page.querySelector<HTMLElement>(firstField)
  const target = field ?? document.querySelector<HTMLElement>('h1') ?? page
  if (!field) {
    target.tabIndex = -1
    target.style.outline = 'none'
  }
  target.focus({ preventScroll: true })
}

/** What held the focus before a submit that has opened a dialog. */
let behindDialog: Element | null = null

/** Puts a focus that was lost with what held it back there, else where a new page would have it. */
export const recoverFocus = (last = behindDialog) => {
  const isLost = () => document.activeElement === document.body
  behindDialog = isLost() ? null : last
  if (isLost() && last instanceof HTMLElement) last.focus({ preventScroll: true })
  const main = document.querySelector('main')
  if (isLost() && main) focusOnArrival(main)
}

/**
 * Puts the focus of a dialog into its first field, also when that was disabled while the dialog opened. One with a text to
 * read, which describes it, stays at its top: a field below would scroll it away, and so would the phone's keyboard.
 */
export const focusFirstField = (dialog: HTMLElement) => {
  if (document.activeElement?.matches('[role=dialog]:not([aria-describedby])')) {
    dialog.querySelector<HTMLElement>(firstField)?.focus()
  }
}
